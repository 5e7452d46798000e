/*
 * Collects key events in processEvent and hands them to the game in the next run. processEventList
 * swaps two lists, so events that arise during handling wait for the following frame.
 */
namespace yxMobile;

/// <summary>Key events wait for the frame, so that the mode hears them one by one.</summary>
public sealed partial class GameMain
{
    private List<KeyEventData> m_keyEventList = [];
    private List<KeyEventData> m_keyEventsNow = [];

    public void processEvent(DisplayEventType type, DisplayKeyCode keyCode)
    {
        Game.updateLastKeyTouch();
        KeyEventData data = new(type, keyCode, JavaSystem.currentTimeMillisStatic());
        // Before the game is ready, or while it interrupts events, only the key state is updated
        // and the mode hears nothing.
        if (!m_initializedFlag || Game is { m_interruptProcessEvent: true })
        {
            m_multiKeyInput.keyEvent(data.m_type, data.m_keyCode, data.m_time);
        }
        else
        {
            m_keyEventList.Add(data);
        }
    }

    /// <returns>True when there was one.</returns>
    private bool processEventList()
    {
        // Drops the events collected so far, as onApplicationPause asks through flushKeyEvent.
        if (Game.TakeFlushKeyEvent())
        {
            m_keyEventList.Clear();
        }
        if (m_keyEventList.Count == 0)
        {
            return false;
        }
        (m_keyEventsNow, m_keyEventList) = (m_keyEventList, m_keyEventsNow); // a mode may cause new events
        foreach (KeyEventData data in m_keyEventsNow)
        {
            // Caught for each event, so one that fails does not take the others with it.
            try
            {
                processEventMain(Game, data);
            }
            catch (Exception e)
            {
                Log.Exception("Key event", e);
                Game.addErrLogException("GameMain.processEventListMain", e);
            }
        }
        // Must be left empty, because the next swap makes this the collecting list.
        m_keyEventsNow.Clear();
        return true;
    }

    private void processEventMain(GameDataSet game, KeyEventData data)
    {
        // Uses the time when the key came, not the time of handling.
        game.setLastKeyTouch(data.m_time);
        m_multiKeyInput.keyEvent(data.m_type, data.m_keyCode, data.m_time);
        game.keyEventProceed();
    }

    /// <param name="m_time">Milliseconds of the client's clock.</param>
    private readonly record struct KeyEventData(DisplayEventType m_type, DisplayKeyCode m_keyCode, long m_time);
}
