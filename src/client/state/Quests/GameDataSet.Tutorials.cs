/*
 * Holds tutorial progress for the character and for the gacha, and starts what a change of gacha
 * state calls for. Most members only read or replace a value. changeGachaTutorialStatus does more:
 * it stores the new state, then cancels in the window, registers the menu navigation or sends a
 * request. initGachaTutorialStatus clears the state without any of these effects.
 */
namespace yxMobile;

/// <summary>How far the player is in the tutorials.</summary>
public sealed partial class GameDataSet
{
    private const int DressUpGuidanceId = 1000;

    private TutorialStatusData m_characterTutorialStatusData = new();
    private readonly GachaTutorialStatus m_gachaTutorialStatus = new();
    public readonly DisplayedDressupNaviIds m_displayedDressupNaviIds = new();
    private bool m_myTutorialCleared;

    public bool isMyTutorialCleared() => m_myTutorialCleared;

    public void setMyTutorialCleared(bool cleared) => m_myTutorialCleared = cleared;

    public bool isEnableZozavurView() => m_enableZozavurView;

    public void setEnableZozavurView(bool enable) => m_enableZozavurView = enable;

    public TutorialStatusData getCharacterTutorialStatus() => m_characterTutorialStatusData;

    /// <summary>
    /// Replaces the whole object, so a reference taken earlier from getCharacterTutorialStatus
    /// still shows the old data.
    /// </summary>
    public void updateCharacterTutoriStatus(TutorialStatusData statusData) => m_characterTutorialStatusData = statusData;

    public GachaTutorialStatus.State getGachaTutorialState() => m_gachaTutorialStatus.getState();

    public void initGachaTutorialStatus() => m_gachaTutorialStatus.clear();

    public void changeGachaTutorialStatus(GachaTutorialStatus.State state)
    {
        GachaTutorialStatus.State before = getGachaTutorialState();
        // Setting the same state again does nothing, which keeps the navigation from being
        // registered twice in a row.
        if (state == before)
        {
            return;
        }
        // Stored before the effects run, so code they call already sees the new state. The old one
        // survives in before, which the first case needs.
        m_gachaTutorialStatus.setState(state);
        switch (state)
        {
            // Going back to NONE cancels only an unfinished tutorial, and only while the window is
            // open. From FINISHED to NONE just the state changes.
            case GachaTutorialStatus.State.NONE when before != GachaTutorialStatus.State.FINISHED && m_dressUpGachaWindow.isOpenLayer():
                m_dressUpGachaWindow.requestCancelTutorial();
                break;
            case GachaTutorialStatus.State.START:
                m_gameMenu.m_menuNavi.registerGachaNavi(delay: 1, skip_icon_anim: false);
                break;
            case GachaTutorialStatus.State.FINISHED when m_displayedDressupNaviIds.isDisplayEnable(m_myCharacterId):
                Requests.clientSingleImageNaviRequest(DressUpGuidanceId);
                m_displayedDressupNaviIds.setCharacterIds(m_myCharacterId);
                break;
        }
    }

}
