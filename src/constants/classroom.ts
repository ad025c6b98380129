/** The child's part in the classroom. */
export enum ClassroomMode {
  Student = 'student',
  Teacher = 'teacher',
  Master = 'master',
}

export enum ClassroomType {
  Normal = 'normal',
  BenchMark = 'benchMark',
  Playback = 'playback',
  RecordPlay = 'recordPlay',
}

export enum ClassroomEnv {
  Development = 'development',
  Production = 'production',
}

/** What the classroom engine opens. Two names differ from their values. */
export enum CocosProd {
  english = 'english',
  art = 'art',
  piano = 'piano',
  math = 'math',
  mathK12 = 'primaryMath',
  read = 'cnReading',
}

/** What shows behind the engine until it has drawn. */
export const CocosBackgroundColor: Record<CocosProd, string> = {
  [CocosProd.english]: '#00B9F5',
  [CocosProd.art]: '#2BCBBA',
  [CocosProd.piano]: '#00B9F5',
  [CocosProd.math]: '#00B9F5',
  [CocosProd.mathK12]: '#00B9F5',
  [CocosProd.read]: '#00B9F5',
};

export enum CocosScene {
  Room = 'room',
  Camp = 'camp',
  Exercise = 'exercise',
}

/** The exercise that the engine opens: before or after class, for a unit, or the result of one. */
export enum ExerciseType {
  Preview = 'pre',
  Review = 'after',
  PreResult = 'preResult',
  ReviewResult = 'afterResult',
  Unit = 'unit',
  UnitResult = 'unitResult',
}
