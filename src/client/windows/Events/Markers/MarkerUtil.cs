/*
 * Hands the shown page to a list of actions, which look in it for their own marker or keyword. The
 * owner drives them through proceed and draw, and calls reset when the dialogs are over, as
 * CNpcManager does in EndEventMode. Actions get no word of a page change: each must tell from the
 * page passed to onDraw whether its effect should begin, go on or stop, and must remember what it
 * has started.
 */
namespace yxMobile;

/// <summary>The effects that follow the page of a dialog for as long as it shows. Each owner of dialogs has one.</summary>
public sealed partial class MarkerUtil
{
    private readonly List<MarkerAction> m_actionQueue = [];

    public static MarkerUtil WithDefaultActions()
    {
        var markers = new MarkerUtil();
        markers.registerDefaultMarkerAction();
        return markers;
    }

    public void registerDefaultMarkerAction()
    {
        addMarkerAction(new ZozavurMarkerAction());
        addMarkerAction(new EventCameraMarkerAction());
    }

    /// <summary>
    /// Refuses only null; a second action with the same tag is kept as well, and they run in the
    /// order of adding.
    /// </summary>
    public bool addMarkerAction(MarkerAction? action)
    {
        if (action is not null)
        {
            m_actionQueue.Add(action);
        }
        return action is not null;
    }

    [Spare]
    public bool removeMarkerAction(string? tag) =>
        !string.IsNullOrEmpty(tag) && m_actionQueue.Find(action => action.m_tag == tag) is { } found && m_actionQueue.Remove(found);

    [Spare]
    public void removeAllMarkerAction() => m_actionQueue.Clear();

    public void proceed(float frameTime)
    {
        foreach (MarkerAction action in m_actionQueue)
        {
            if (action.m_active)
            {
                action.onProceed(frameTime);
            }
        }
    }

    /// <param name="ctrlTxt">The page that shows, with its markers; null for none.</param>
    public void draw(Graphics g, int drawType, int dcFlags, string? ctrlTxt)
    {
        foreach (MarkerAction action in m_actionQueue)
        {
            if (action.m_active)
            {
                action.onDraw(new(g, drawType, dcFlags), ctrlTxt);
            }
        }
    }

    /// <summary>
    /// Reaches inactive actions too, so an effect that began before m_active was switched off is
    /// still taken back.
    /// </summary>
    public void reset() => m_actionQueue.ForEach(static action => action.onReset());

    public readonly record struct DrawParam(Graphics g, int drawType, int dcFlags);

    /// <summary>One effect.</summary>
    public abstract class MarkerAction(string tag)
    {
        public readonly string m_tag = tag;
        public bool m_active = true;

        public abstract void onDraw(DrawParam param, string? page);

        public abstract void onReset();

        public virtual void onProceed(float frameTime)
        {
        }
    }
}
