namespace yxMobile;

/// <summary>Asks where to go from an exit with several destinations.</summary>
public sealed class CAreaWarpSelectListWindow()
    : WindowLayer<AreaWarpSelectListWindowController>(GameDataSet.CTRLMODE_AREAWARP_LIST, "AreaWarpSelectListWindow")
{
    /// <summary>In the game state's list of exits.</summary>
    private int m_areaWarpIndex;

    protected override bool ToleratesSecondOpen => true;

    public void cleanup() => closeLayer();

    public void SetAreaWarpIndex(int index) => m_areaWarpIndex = index;

    protected override AreaWarpSelectListWindowController? Open(int param)
    {
        if (Game.getAreaWarpData(m_areaWarpIndex) is not { } exit)
        {
            return null;
        }
        AreaWarpSelectListWindowController? view = AreaWarpSelectListWindowController.CreateWindow();
        view?.InitData(exit);
        return view;
    }
}
