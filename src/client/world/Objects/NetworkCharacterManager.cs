/*
 * Answers the main game mode's observer calls by handing each one here straight to NotBuilt.Yet,
 * passing on neither frame time, key input nor draw arguments.
 */
namespace gameMainParts;

/// <summary>Draws the characters around the player.</summary>
public sealed partial class NetworkCharacterManager : IModeGameMainObserver
{
    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
