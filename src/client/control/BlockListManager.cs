namespace gameMainParts;

/// <summary>Stands for the player's block list among the parts of the game. A change of the list needs nothing done in the world.</summary>
public sealed class BlockListManager : IModeGameMainObserver
{
    /// <summary>The block list has changed while the player is in the world.</summary>
    public void UpdateUserBlockListNotify()
    {
    }

    public void cleanup()
    {
    }

    public void proceed(float flameTime)
    {
    }

    public void exit()
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }
}
