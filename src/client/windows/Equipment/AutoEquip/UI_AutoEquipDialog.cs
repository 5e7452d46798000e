namespace drawLib;

/// <summary>Offers to put on a better item.</summary>
public sealed partial class UI_AutoEquipDialog
{
    public void initialize() => NotBuilt.Yet();

    public bool isOpen() => NotBuilt.Yet<bool>();

    public void close() => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void proceed(float frameTime) => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput keys) => NotBuilt.Yet();

    public void noticeItemAutoEquipCommandResult(bool result) => NotBuilt.Yet();

    public void noticeItemAutoEquipSaveResult(bool result) => NotBuilt.Yet();
}
