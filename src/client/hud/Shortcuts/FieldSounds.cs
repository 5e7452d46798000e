namespace yxMobile;

/// <summary>For controls whose sound depends on what the press has done.</summary>
internal static class FieldSounds
{
    public static void Play(CSEManager.JoyConSE sound) => Services.Find<CSEManager>(INSTANCEID.SE_MANAGER)?.PlaySEJoyCon(sound);

    /// <summary>Takes the kit's click from the button.</summary>
    public static Button Silent(this Button button)
    {
        button.Node.Sounds(CSEManager.JoyConSE.None);
        return button;
    }
}
