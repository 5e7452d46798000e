namespace cutscene;

/// <summary>Plays cut-scenes.</summary>
public sealed partial class CutsceneManager : IModeGameMainObserver
{
    /// <summary>A cut-scene darkens the screen.</summary>
    public bool m_effectScreenMaskDrawFlag;

    /// <summary>The player sees a cut-scene before the map.</summary>
    public void OnMapMapInCutscene(bool flag) => NotBuilt.Yet();

    public bool IsPlaying() => NotBuilt.Yet<bool>();

    public int GetDCF() => NotBuilt.Yet<int>();

    public void Destroy(bool all) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public bool IsEnable => NotBuilt.Yet<bool>();

    /// <returns>False while another one plays.</returns>
    public bool Play(int id) => NotBuilt.Yet<bool>();

    /// <summary>One of its messages shows.</summary>
    public bool IsSpeakEvent() => NotBuilt.Yet<bool>();

    public void EndMessage() => NotBuilt.Yet();

    public void closeLayer() => NotBuilt.Yet();
}
