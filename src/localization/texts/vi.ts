import type {Changes} from '../catalogue';

export const vi: Changes = {
  permission: {
    audioTitle: '录音权限使用说明：',
    audioTips: '用于练习或上课发送语音等场景',
    cameraTitle: '相机权限使用说明：',
    cameraTips: '用于头像设置、练习和上课上传视频等场景',
    storageTitle: '存储权限使用说明：',
    photoLibraryTitle: '相册权限使用说明：',
    photoLibraryTips: '用于头像设置、图片保存或练习上传图片视频等场景',
    calendarTitle: '日历权限使用说明：',
    calendarTips: '用于课表同步到日历的场景',
  },
  authenticate: {
    placeholder: {
      mobile: 'Số Điện Thoại',
      code: 'Mã xác nhận',
      hybrid: 'Nhập emai/ số điện thoại',
      password: 'Mật Khẩu',
      newPassword: 'Nhập mật khẩu mới',
      countdown: 'Lấy mã',
    },
    title: {
      login: 'Đăng Nhập',
      resetPassword: 'Quên mật khẩu',
      register: 'Đăng ký',
    },
    tips: {
      passwordLengthLimit: '6-30 ký tự chữ và số',
      registerSuccess: 'Thành công',
    },
    button: {
      login: 'Đăng Nhập',
      registerNow: 'Đăng ký ngay',
      forgetPassword: 'Quên mật khẩu',
      register: 'Đăng ký',
    },
    privacy: {
      description1: 'Bằng cách nhấn tiếp tục, bạn đồng ý với',
      description2: ' Điều khoản sử dụng ',
      description3: '',
      description4: ' Chính sách riêng tư',
      description5: ' và ',
      description6: 'Chính sách quyền riêng tư của trẻ em',
      description7: '',
    },
  },
  course: {
    complete: 'Completed',
  },
  level: {
    titleEnlighten: 'Levels of Starter',
  },
  teacher: {
    followed: 'Followed',
    follower: 'Follower',
  },
};
