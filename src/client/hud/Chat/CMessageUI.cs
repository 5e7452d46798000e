/*
 * Forwards each of its methods to NotBuilt.Yet, whichever of the two observer interfaces asks for
 * it. The one piece of state is m_currentMsgType.
 */
namespace yxMobile;

/// <summary>Shows the log.</summary>
public sealed partial class CMessageUI : IModeGameMainObserver, IMessageWindowObserver
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    /// <summary>Shows what the log has now.</summary>
    public void updateList() => NotBuilt.Yet();

    public void reset() => NotBuilt.Yet();

    public void end() => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void proceed(float flameTime, bool force) => NotBuilt.Yet();

    /// <summary>
    /// Starts at 0, since nothing here assigns it; any caller can write it.
    /// </summary>
    public int m_currentMsgType;
}
