namespace yxMobile;

/// <summary>
/// Dialogs that carry their answer. Open one, fill it through its <see cref="ZQDialogResult"/>, then call <see cref="SetDimmerColor(Node?)"/>
/// and <see cref="AddOpenDialogScaleTween"/> if wanted.
/// </summary>
public static partial class ZQUITools
{
    /// <param name="owner">Without it nobody waits for the answer any more.</param>
    /// <param name="answered">Gets the dialog, with each answer; null when its owner looks after it otherwise.</param>
    /// <param name="once">One that is open already is used again, and has one answer more to give.</param>
    public static Node? OpenDialog(Node? parent, Template? template, int addDepth, Component? owner, Action<Node>? answered, bool once = true)
    {
        Node? dialog = OpenPrefab(parent, template, once, true, addDepth);
        if (owner.Live() && answered is not null)
        {
            dialog?.Get<ZQDialogResult>()?.onFinished.Add(owner, () => answered(dialog));
        }
        return dialog;
    }

    /// <summary>It fades in, and out again by itself.</summary>
    /// <param name="delay">Seconds before it appears.</param>
    /// <param name="showTime">Seconds until it is gone.</param>
    public static void AddOpenDialogFadeInOutAlphaTween(Node? obj, float delay, float showTime)
    {
        AddOpenDialogAlphaTween(obj, delay);
        if (obj.Live())
        {
            obj.Add(new ZQUITweenFadeInOutAlpha { showTime = showTime });
        }
    }

    /// <summary>These three count until the dialog's first frame.</summary>
    public static void SetDimmerColor(Node? obj) => DimmerOf(obj)?.UseDimmerColor();

    [Spare]
    public static void SetDimmerColor(Node? obj, Colour color) => DimmerOf(obj)?.UseDimmerColor(color);

    [Spare]
    public static void SetDimmerTouchToDlgClose(Node? obj, bool touchToDlgClose)
    {
        if (DimmerOf(obj) is { } dimmer)
        {
            dimmer.m_touchToDlgClose = touchToDlgClose;
        }
    }

    private static ZQAddDimmer? DimmerOf(Node? dialog) => dialog.Live() ? dialog.Get<ZQAddDimmer>() : null;
}
