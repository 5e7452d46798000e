namespace gameMainParts;

/// <summary>Short notices over a character.</summary>
public sealed partial class SimplePopInfo : IModeGameMainObserver
{
    /// <summary>Shows a line at once, in place of the one before.</summary>
    /// <param name="color">0xAARRGGBB.</param>
    /// <param name="dispTime">Seconds, as the others.</param>
    public void interInfo(string text, int color, float dispTime, float fadeInTime, float fadeOutTime) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
