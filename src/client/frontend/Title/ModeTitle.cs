namespace mainMode;

/// <summary>After an error that the player cannot mend: a view that leads back to the start.</summary>
public sealed class ModeTitle : IMainMode
{
    private Node? m_titleObj;

    public void cleanUp()
    {
    }

    public void start()
    {
        if (!m_titleObj.Live() && ZQUITools.FindUIRoot(false) is { } root && ZQResources.Load<Template>(GameStartTitle.Path) is { } view)
        {
            m_titleObj = view.Open(root);
        }
    }

    public void exit()
    {
        Scene.Destroy(m_titleObj);
        m_titleObj = null;
    }

    public void proceed()
    {
    }

    public void resumeEventProceed()
    {
    }

    public void keyEventProceed()
    {
    }

    public void draw()
    {
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting()
    {
    }
}
