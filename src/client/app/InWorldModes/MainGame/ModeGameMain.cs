namespace mainMode;

/// <summary>The player is in the world. The mode runs the parts of the game, gives them the keys, and draws them in their order.</summary>
public sealed partial class ModeGameMain : IMainMode
{
    private const int DRAWPRIORITY_MAX = 10;

    private readonly MultiKeyInput m_multiKeyInput = new();
    private readonly TrackingArrowManager m_trackingArrowManager = new();

    private readonly List<IModeGameMainObserver> m_gameObserver = [];
    private readonly List<DrawOrder>[] m_drawOrderObserver = new List<DrawOrder>[DRAWPRIORITY_MAX];

    /// <summary>From this bucket on everything lies over the player's character.</summary>
    public int m_after2DPriority = DRAWPRIORITY_MAX - 1;

    public ModeGameMain()
    {
        for (int i = 0; i < DRAWPRIORITY_MAX; i++)
        {
            m_drawOrderObserver[i] = [];
        }
        loadGestureBaseData();
    }

    /// <summary>The part lives in every frame, after those that were added before. A second time does nothing.</summary>
    public void addObserver(IModeGameMainObserver? obs)
    {
        if (obs is not null && !m_gameObserver.Contains(obs))
        {
            m_gameObserver.Add(obs);
        }
    }

    /// <summary>The part draws in every frame, once for each time that it is added.</summary>
    /// <param name="drawType">The part gets it back when it has to draw.</param>
    /// <param name="drawPriority">0 to 9; the highest lies above all.</param>
    public void addDrawObserver(IModeGameMainObserver obs, int drawType, int drawPriority)
    {
        if (drawPriority is >= 0 and < DRAWPRIORITY_MAX)
        {
            m_drawOrderObserver[drawPriority].Add(new(drawType, obs));
        }
    }

    public void setAfter2DPriority(int drawPriority) => m_after2DPriority = drawPriority;

    public void start()
    {
    }

    [Spare]
    public void resumeEventProceed() => Game.resetInputMyCharacterControl();

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting()
    {
        Controls.Rotated(ResolutionSetting.sNowOrientation);
        if (Walker.m_controlData.FollowCamera.IsOfOtherOrientation)
        {
            Walker.rotated(); // not when the window was only pulled wider
        }
    }

    private void FetchReferences()
    {
        Objects.cleanUp();
    }

    private readonly record struct DrawOrder(int drawType, IModeGameMainObserver observer);
}
