namespace yxMobile;

/// <summary>A question with one or two buttons: 0 yes, 1 no.</summary>
public sealed partial class Dialog_confirm : Dialog_Base
{
    public static Dialog_confirm? CreateWindow() => NotBuilt.Yet<Dialog_confirm?>();
}
