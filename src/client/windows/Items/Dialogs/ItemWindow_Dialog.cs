using System.Collections;

namespace yxMobile;

/// <summary>A small dialog that belongs to a window and is shown again and again: it fades in, does its part, and fades out.</summary>
public abstract class ItemWindow_Dialog : WindowView
{
    private protected bool m_close;

    private readonly WindowTweenAnim m_Tweener;

    private protected ItemWindow_Dialog(WindowFrame dialog) : base(dialog) => m_Tweener = dialog.Root.Fading();

    /// <summary>The owner sets it when an awaited answer has come.</summary>
    public bool Send { get; set; }

    public Action? FadeIn_AfterAction { get; set; }

    public Action? FadeOut_AfterAction { get; set; }

    /// <summary>Makes a dialog below its window, hidden.</summary>
    public static T Create<T>(Node parent, Func<Node, T> build) where T : ItemWindow_Dialog
    {
        Node root = parent.Add(typeof(T).Name);
        root.Active = false;
        return root.Add(build(root));
    }

    public void Close() => m_close = true;

    /// <summary>The owner runs it. A press or an answer during the fade-in counts.</summary>
    public IEnumerator open(Action? actionFinish)
    {
        m_close = Send = false;
        Node.Get<Panel>()!.Depth = Node.Parent!.GetAbove<Panel>()!.Depth + Sizes.WindowDepth;
        Showing();
        yield return m_Tweener.FadeIn(null);
        FadeIn_AfterAction?.Invoke();
        yield return Action();
        yield return m_Tweener.FadeOut(actionFinish);
        FadeOut_AfterAction?.Invoke();
        yield return null;
    }

    /// <summary>The dialog's own part.</summary>
    protected virtual IEnumerator Action()
    {
        while (!m_close)
        {
            yield return null;
        }

        yield return null;
    }

    /// <summary>Before each fade-in.</summary>
    protected virtual void Showing()
    {
    }

    private protected Button AddCloseButton(string text, ButtonKind kind = ButtonKind.Plain)
    {
        Button button = Window.Footer.Button("Dismiss", text, kind).Cancels();
        button.OnClick.Add(Close);
        return button;
    }
}
