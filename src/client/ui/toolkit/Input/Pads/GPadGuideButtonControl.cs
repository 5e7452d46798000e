namespace yxMobile;

/// <summary>A guide that knows the game's state. It shows nothing by itself.</summary>
public class GPadGuideButtonControl : Behaviour
{
    protected GameDataSet? m_gameDataSet { get; private set; }

    protected override void Started() => m_gameDataSet = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);
}
