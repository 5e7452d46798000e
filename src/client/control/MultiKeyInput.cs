namespace yxMobile;

/// <summary>Which logical keys are held, and since when.</summary>
public sealed partial class MultiKeyInput
{
}
