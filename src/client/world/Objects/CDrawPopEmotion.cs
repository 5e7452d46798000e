/*
 * Takes the calls of IModeGameMainObserver, from registering for messages through keys and drawing
 * to the exit, and passes each straight to NotBuilt without keeping state.
 */
namespace gameMainParts;

/// <summary>Feelings over the heads.</summary>
public sealed partial class CDrawPopEmotion : IModeGameMainObserver
{
    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
