using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Covers the screen with a colour, at once or step by step. Its owner draws it once a frame.</summary>
public sealed class UI_EffectFade
{
    public const int EF_TYPE_FADEIN = 1, EF_TYPE_FADEOUT = 2, EF_TYPE_FADE = 3;

    private const string Path = "prefabs/orvLUMO/Cutscene/FadeImage";
    private const int Full = 255, Beyond = 100;

    // Owners may set these by themselves: the kind, the present opacity from 0 to 255 and its change with each drawn frame.
    public int m_nType, m_nEffectCount, m_nMoveCount;

    /// <summary>For the next start.</summary>
    public int m_depth;

    public bool m_bEffectRun;

    /// <summary>The opacity is that of the cover, and of the end of a fade.</summary>
    public float m_r, m_g, m_b, m_a = 1;

    private Widget? m_fadeImage;

    /// <summary>A cover of the whole interface and a little more. Null without one.</summary>
    public static Widget? CreateFadeImage()
    {
        Node? root = ZQUITools.FindUIRoot(false);
        Widget? image = ZQUITools.OpenPrefab(root, ZQResources.Load<Template>(Path, true), false, false)?.Get<Widget>();
        image?.AnchorTo(root, -Beyond, -Beyond, Beyond, Beyond);
        return image;
    }

    /// <summary>Prepares an effect; <see cref="Start"/> shows it.</summary>
    /// <param name="nTimeFrame">Drawn frames that it takes.</param>
    public void Clear(int nType, int nTimeFrame)
    {
        (m_nType, m_nEffectCount, m_bEffectRun) = (nType, 0, false);
        switch (nType)
        {
            case EF_TYPE_FADEIN:
                (m_nEffectCount, m_nMoveCount) = (Full, -Step(nTimeFrame));
                break;
            case EF_TYPE_FADEOUT when nTimeFrame >= 1:
                m_nMoveCount = Step(nTimeFrame);
                break;
            case EF_TYPE_FADEOUT:
                (m_nEffectCount, m_nMoveCount) = (Full, Full + 1);
                break;
            case EF_TYPE_FADE:
                break;
            default:
                m_nType = 0;
                break;
        }
    }

    [Spare]
    public void SetColor(float r, float g, float b) => (m_r, m_g, m_b) = (r, g, b);

    public void SetColor(Colour colour) => (m_r, m_g, m_b, m_a) = (colour.R, colour.G, colour.B, colour.A);

    public void SetDepth(int depth) => m_depth = depth;

    public void Start()
    {
        if (m_nType == 0)
        {
            return;
        }
        m_bEffectRun = true;
        m_fadeImage = m_fadeImage.Live() ? m_fadeImage : CreateFadeImage();
        if (m_fadeImage is not null)
        {
            m_fadeImage.Node.Active = true;
            m_fadeImage.Depth = m_depth;
        }
    }

    public void End()
    {
        (m_nType, m_bEffectRun, m_nEffectCount) = (0, false, 0);
        ZQUITools.SetObjActive(m_fadeImage, false);
    }

    public void DestroyObj()
    {
        Scene.Destroy(m_fadeImage?.Node);
        m_fadeImage = null;
    }

    public bool IsEffectRun() => m_bEffectRun;

    /// <summary>It covers the screen, also when its opacity no longer changes.</summary>
    public bool IsOn() => m_nType != 0;

    public void Draw()
    {
        if (m_nType == EF_TYPE_FADE && m_bEffectRun)
        {
            Show(m_a);
        }
        else if (m_nType == EF_TYPE_FADEOUT || m_nType == EF_TYPE_FADEIN && m_bEffectRun)
        {
            m_nEffectCount += m_nMoveCount;
            bool ends = m_nEffectCount is < 0 or > Full;
            m_nEffectCount = Math.Clamp(m_nEffectCount, 0, Full);
            m_bEffectRun &= !ends;
            Show(ends ? m_a : m_nEffectCount / (float)Full);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new Box { Colour = Tones.Curtain }));

    /// <summary>At least 1, or a long fade would never end.</summary>
    private static int Step(int frames) => Full / Math.Clamp(frames, 1, Full);

    private void Show(float alpha) => ZQUITools.SetSpriteColor(m_fadeImage, new(m_r, m_g, m_b, alpha));
}
