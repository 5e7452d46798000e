namespace yxMobile;

/// <summary>Darkens the screen between the steps of an event.</summary>
public sealed class NpcScreenFade() : ScreenVeil<NpcScreenFade>(Tones.Curtain);
