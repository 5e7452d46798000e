namespace Kit;

/// <summary>Sounds of controls and windows. Every control of the kit has one for a click; the game's own sounds for the same click are heard once.</summary>
public static class ControlSounds
{
    /// <summary>What a click on the control sounds like.</summary>
    public static void Sounds(this Node control, CSEManager.JoyConSE click) => control.Get<GPadOnClickSE>()!.m_onClickSE = click;

    internal static void Play(CSEManager.JoyConSE sound) => Services.Find<CSEManager>(INSTANCEID.SE_MANAGER)?.PlaySEJoyCon(sound);
}
