/** What stands on a page of a lesson's material. */
export enum PluginId {
  Image = 1,
  Text = 2,
  Sound = 3,
  Container = 16,
  VideoPlayer = 21,
}
