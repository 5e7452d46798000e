namespace yxMobile;

/// <summary>Changes the music with what happens.</summary>
public sealed partial class SoundChanger;
