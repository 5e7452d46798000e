namespace yxMobile;

/// <summary>Which button confirms, on pads whose players know both ways.</summary>
public enum GamePadButtonMode
{
    /// <summary>The right one.</summary>
    Japan = 0,

    /// <summary>The lower one.</summary>
    Global = 1
}
