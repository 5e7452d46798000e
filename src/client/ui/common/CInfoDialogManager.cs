namespace yxMobile;

/// <summary>Notices that wait for the player, one after the other.</summary>
public sealed partial class CInfoDialogManager
{
    public bool isOpenDialog() => NotBuilt.Yet<bool>();

    public void closeDialog() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float frameTime) => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput keys, int ctrl = 0) => NotBuilt.Yet();

    public void draw(Graphics g, int glock = 0) => NotBuilt.Yet();
}
