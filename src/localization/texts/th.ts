import type {Changes} from '../catalogue';

export const th: Changes = {
  country: {
    cn: 'ประเทศจีน',
    hk: 'ฮ่องกง, จีน',
    mo: 'มาเก๊า, จีน',
    tw: 'ไต้หวัน, จีน',
    kr: 'เกาหลีไต้',
    jp: 'ประเทศญี่ปุ่น',
    us: 'สหรัฐอเมริกา',
    ca: 'แคนาดา',
    th: 'ประเทศไทย',
    es: 'สเปน',
    id: 'อินโดนีเซีย',
    pt: 'โปรตุเกส',
    vn: 'เวียดนาม',
    my: 'มาเลเซีย',
  },
  authenticate: {
    placeholder: {
      mobile: 'เบอร์โทรศัพท์',
      code: 'รหัสยืนยันตัวตน',
      hybrid: 'อีเมล/เบอร์โทรศัพท์',
      password: 'รหัสผ่าน',
      newPassword: 'รหัสผ่าน',
      countdown: 'รับรหัส',
    },
    title: {
      login: 'เข้าสู่ระบบ',
      resetPassword: 'รับรหัสผ่านใหม่',
      register: 'ลงทะเบียน',
    },
    tips: {
      passwordLengthLimit: '6 ถึง 30 ตัวอักษรภาษาอังกฤษ หรือตัวเลข',
      registerSuccess: 'ลงทะเบียนสำเร็จ',
    },
    button: {
      login: 'เข้าสู่ระบบ',
      registerNow: 'ลงทะเบียน',
      forgetPassword: 'ลืมรหัสผ่าน',
      register: 'ลงทะเบียน',
      loginNowByAccount: 'มีบัญชีอยู่แล้ว? เข้าสู่ระบบ',
      reset: 'สำเร็จ',
    },
    privacy: {
      description1: 'เพื่อดำเนินการต่อ คุณยอมรับว่า ',
      description2: 'ข้อกำหนดและนโยบายของเรา',
      description3: ' ',
      description4: 'นโยบายความเป็นส่วนตัว',
      description5: ' และ ',
      description6: 'นโยบายความเป็นส่วนตัวของเด็ก',
      description7: '',
    },
  },
  placement: {
    resultFail:
      'Currently, there are no courses available for students of this age.For any questions, please kindly consult Tarvo Customer Service.',
  },
  course: {
    complete: 'Completed',
  },
  level: {
    titleEnlighten: 'Levels of Starter',
  },
  schedule: {
    bookedEmpty: "You haven't booked any lessons.\n\u00a0Let's book one!",
  },
  appointment: {
    creditLack: 'Insufficient Balance',
  },
};
