/*
 * Fades a button in over a board, offers it for a few seconds and fades it out again. The opener
 * must set m_uiScale and the callbacks before Started runs. A click, the timer and the owner all
 * end in Close, which destroys the node after the fade; Destroyed then reports through m_onClosed.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The control over a video board. It goes by itself after some seconds.</summary>
public sealed class VideoBoardUIController : Behaviour
{
    public const string Path = "Field/VideoBoardControl";

    // Seconds
    private const float Fade = 0.2f, m_closeTime = 5;

    private const float FaintAlpha = 0.1f;
    private const int ButtonSize = 200;

    public required Panel m_panel;
    public required Button m_fulllscreenButton;

    /// <summary>Of a board that is as large as the control was drawn for: 1.</summary>
    public float m_uiScale = 1;

    public Action? m_onClick, m_onClosed;

    private bool m_isClosing;

    public void OnClickFullscreen()
    {
        if (m_onClick is { } click)
        {
            // Emptied first so that one control asks only once; the call must precede Close, which
            // drops the callback.
            m_onClick = null;
            Guard.Run(click, nameof(m_onClick), static click => click());
        }
        Close();
    }

    public void Close()
    {
        if (m_isClosing)
        {
            return;
        }
        // Makes later calls harmless: the timer may still fire while a clicked control is fading
        // out.
        m_isClosing = true;
        m_onClick = null;
        m_fulllscreenButton.OnClick.Clear();
        FadeTween.Begin(m_panel.Node, Fade, 0).OnFinished.Set(() => Scene.Destroy(Node));
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Layer = GameScene.InterfaceInWorld;
        Panel panel = root.Add("Panel").Panel(4);
        Button button = panel.Node.IconButton("Fullscreen", "glyph_fullscreen", ButtonKind.Yes, 0, 0, size: ButtonSize);
        root.Add(new VideoBoardUIController { m_panel = panel, m_fulllscreenButton = button });
    });

    protected override void Started()
    {
        m_panel.Node.LocalScale = new(m_uiScale);
        m_panel.Alpha = FaintAlpha;
        FadeTween.Begin(m_panel.Node, Fade, 1).OnFinished.Set(() =>
        {
            // Close may come during the fade in, and a control on its way out must not become
            // clickable.
            if (!m_isClosing)
            {
                m_fulllscreenButton.OnClick.Set(OnClickFullscreen);
            }
        });
        // Counts from the start of the fade in, so of the 5 seconds about 4.8 are left for a
        // click.
        Run(CloseLater());
    }

    protected override void Destroyed()
    {
        if (m_onClosed is { } told)
        {
            m_onClosed = null;
            Guard.Run(told, nameof(m_onClosed), static told => told());
        }
    }

    private System.Collections.IEnumerator CloseLater()
    {
        yield return Wait.Seconds(m_closeTime);
        Close();
    }
}
