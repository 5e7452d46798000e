/*
 * Reads an opacity from fadeCurve for the event's present time and hands it to static hooks, which
 * setDelegate sets all at once. Process reports it while the event runs and End once more, while
 * Stop and Undo ask for the cover to go. Without hooks nothing is shown.
 */
namespace cutscene;

/// <summary>Fades the whole screen, messages included, along a curve.</summary>
public sealed class CSEventFadeScreen : SequenceEvent
{
    /// <summary>Opacity over the seconds since the event began.</summary>
    public Curve fadeCurve = new(new CurveKey(0, 0), new CurveKey(1, 1), new CurveKey(3, 1), new CurveKey(4, 0));

    public Colour fadeColour = Tones.Curtain;

    /// <summary>Gets the opacity.</summary>
    public static Action<CSEventFadeScreen, float>? delegateProcessEvent { get; set; }

    public static Action<CSEventFadeScreen, float>? delegateEndEvent { get; set; }

    public static Action<CSEventFadeScreen>? delegateStopEvent { get; set; }

    public static Action<CSEventFadeScreen>? delegateUndoEvent { get; set; }

    public static void setDelegate(Action<CSEventFadeScreen, float>? show = null, Action<CSEventFadeScreen>? hide = null) =>
        (delegateProcessEvent, delegateEndEvent, delegateStopEvent, delegateUndoEvent) = (show, show, hide, hide);

    /// <summary>It lasts as long as its curve.</summary>
    protected override void Created() => Length = fadeCurve.Length;

    protected override void Fire() => Length = fadeCurve.Length;

    protected override void Process(float time) => delegateProcessEvent?.Invoke(this, OpacityAt(time));

    /// <summary>
    /// Reads the curve's very end, whatever time Process saw last: the default curve closes with 0,
    /// while one that closes with 1 leaves the screen covered.
    /// </summary>
    protected override void End() => delegateEndEvent?.Invoke(this, OpacityAt(fadeCurve.Length));

    /// <summary>
    /// After setDelegate the stop and undo hooks are both hide, so hide runs twice here and must
    /// bear it.
    /// </summary>
    protected override void Stop()
    {
        delegateStopEvent?.Invoke(this);
        Undo();
    }

    protected override void Undo()
    {
        delegateUndoEvent?.Invoke(this);
    }

    private float OpacityAt(float time)
    {
        return Math.Clamp(fadeCurve.At(time), 0, 1);
    }
}
