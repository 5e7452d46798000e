namespace yxMobile;

/// <summary>The right side of a shop while nothing is chosen.</summary>
[Spare]
public sealed class RightWindow_Non(Flow panes) : InfoBrokerRightWindowBase(panes, "Nothing");
