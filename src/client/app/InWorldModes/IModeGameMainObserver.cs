namespace observer;

/// <summary>A part of the game that lives while the player is in the world.</summary>
public interface IModeGameMainObserver
{
    /// <summary>At each entry into the world.</summary>
    void cleanup();

    /// <param name="flameTime">The averaged frame time in seconds, 1 at most.</param>
    void proceed(float flameTime);

    void exit();

    void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl);

    /// <summary>Draws one of the layers for which the part is registered.</summary>
    /// <param name="dcFlags">What to hide, from <see cref="IModeGameMainObserverDCF"/>.</param>
    void draw(Graphics g, int drawType, int dcFlags);
}
