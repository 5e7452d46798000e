namespace yxMobile;

/// <summary>Names that the game proposes.</summary>
public sealed partial class TemplateNameList
{
    public bool initialize() => NotBuilt.Yet<bool>();
}
