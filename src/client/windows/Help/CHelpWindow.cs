/*
 * Opens the help book as a window layer: the int given to Open becomes the topic index of
 * SetScreen, and the null title keeps the topic's own heading.
 */
namespace yxMobile;

/// <summary>The help book, from the main menu.</summary>
public sealed class CHelpWindow() : WindowLayer<HelpWindowControl>(GameDataSet.CTRLMODE_HELP_WINDOW, "HelpWindow")
{
    public void cleanup() => closeLayer();

    public override bool isReturnMenu() => true;

    /// <param name="param">The topic.</param>
    protected override HelpWindowControl Open(int param)
    {
        HelpWindowControl view = OpenTemplate(HelpWindowControl.Path);
        view.SetScreen(HelpWindowControl.HelpScreenType.List, param, null);
        return view;
    }
}
