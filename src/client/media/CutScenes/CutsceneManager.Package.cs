namespace cutscene;

/// <summary>The package of the cut-scene: a stage with its cameras and its timeline, and what is said.</summary>
public sealed partial class CutsceneManager
{
    private const string RootAsset = "Sequence", FadeTimeline = "Timelines for fade/Event Timeline";

    /// <summary>Seconds before the end of the timeline.</summary>
    private const float EndMaskTime = 0.3f;

    private const int BehindAllCameras = -2;

    private Node? m_sceneroot;
    private Sequencer? m_sequencer;
    private CutsceneMessage? m_message;

    /// <summary>The load that holds the package; its things are used until the stage is taken down.</summary>
    private IDownloadResource? m_assetbundle;

    /// <summary>Opens what was fetched and sets up the stage.</summary>
    /// <returns>False when there is no stage in it.</returns>
    private bool LoadAseetSsequencer()
    {
        (m_assetbundle, m_sceneresource) = (m_sceneresource, null);
        if (m_assetbundle?.assetBundle is not { } package || package.Load<Node>(RootAsset) is not { } template)
        {
            return false;
        }
        Node root = m_sceneroot = template.Copy();
        ShaderUtil.ReplaceShader(root);
        root.Add(new Camera { Mask = 0, Clear = ClearMode.Colour, Background = Tones.Curtain, Depth = BehindAllCameras });
        m_sequencer = root.Get<Sequencer>();
        if (m_sequencer is not null && root.Child(FadeTimeline) is { } fades)
        {
            float duration = m_sequencer.Duration;
            new Node("CSEventEndScreenMask(runtime)", fades).Add(new CSEventEndScreenMask { FireTime = duration - EndMaskTime });
        }
        m_message?.Load(package.Load<TextAsset>("message"), package.Load<TextAsset>("message_en"), package.Load<TextAsset>("message_zh-tw"));
        return true;
    }

    private void TakeDownStage()
    {
        Remove(m_sceneroot);
        (m_sceneroot, m_sequencer, m_message) = (null, null, null);
        foreach (IDownloadResource? held in (IDownloadResource?[])[m_sceneresource, m_assetbundle])
        {
            if (held is not null)
            {
                held.fastReleaseHintFlag = true;
                held.decRefCounter(nameof(CutsceneManager));
            }
        }
        m_sceneresource = m_assetbundle = null;
    }
}
