namespace yxMobile;

/// <summary>The post office: a menu that leads to the postal storage, or to more room in it.</summary>
public sealed class CPostWindow() : WindowLayer<PostTopWindowController>(GameDataSet.CTRLMODE_STORAGE_WINDOW, "PostWindow")
{
    private const int PostalStorage = 3;

    /// <summary>The clerk. Set by the opener.</summary>
    public int m_npcId;

    protected override bool ToleratesSecondOpen => true;

    public void OpenPostalStorage() => GoOn(npc => Game.openStorageWindow(npc, PostalStorage));

    public void OpenBuyPostalStorageSlot() => GoOn(npc => Game.openBuyPostalStorageSlotWindow(npc));

    protected override PostTopWindowController Open(int param)
    {
        PostTopWindowController view = OpenTemplate(PostTopWindowController.Path);
        view.OpenTopMenu(this);
        return view;
    }

    protected override void Closed()
    {
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        Game.m_thumbnailImage.delete();
    }

    /// <summary>The storage counts as the same kind of window, so this one must be forgotten first.</summary>
    private void GoOn(Action<int> open)
    {
        closeLayer();
        Game.observateExclusiveLayer();
        open(m_npcId);
    }
}
