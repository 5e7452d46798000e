namespace yxMobile;

/// <summary>For developers: shows the character's skill points, and asks once for its progress. Put it on any node of the scene.</summary>
[Spare]
public sealed class SkillTreeDev : Behaviour
{
    public bool m_skillTreeMode, m_reset;
    public int m_leftPoint, m_totalPoint, m_resetParam;
    public TutorialStatusData.State m_tutorialState;

    protected override void Started()
    {
        Refresh(Game);
        (m_reset, m_resetParam) = (false, 0);
        Requests.clientSkillTreeInfoRequest(Game.generateSkillTreeCommandReqNo());
    }

    protected override void Frame()
    {
        Refresh(Game);
    }

    private void Refresh(GameDataSet game)
    {
        (m_leftPoint, m_totalPoint) = (game.m_myStatus.GetLeftSkillStPoint(), game.m_myStatus.GetTotalSkillStPoint());
        m_skillTreeMode = game.m_myStatus.isSaModeSkillTree(game.m_myClass);
        m_tutorialState = game.getCharacterTutorialStatus().getState(TutorialStatusData.Type.SKILL_TREE);
    }
}
