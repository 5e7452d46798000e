namespace Engine;

/// <summary>What a device must offer for things to stand in the picture of its own camera. All of it on the main thread.</summary>
public interface IArService
{
    ArState State { get; }

    /// <summary>The player has allowed the use of the camera.</summary>
    bool MayUseCamera { get; }

    /// <summary>Floors and tables that are tracked now.</summary>
    int PlaneCount { get; }

    /// <summary>Where the device's camera is; null while nothing is shown.</summary>
    Node? Eye { get; }

    /// <summary><see cref="State"/> tells the result.</summary>
    void CheckAvailability();

    void Install();

    /// <summary>Exactly one of the two runs, perhaps at once.</summary>
    void AskForCamera(Action granted, Action denied);

    /// <summary>Shows the camera's picture and looks for planes.</summary>
    void Show(bool shown);

    /// <summary>Forgets all planes and looks for new ones.</summary>
    void Reset();

    /// <param name="screen">Pixels from the lower left corner.</param>
    /// <param name="place">The nearest plane there.</param>
    bool HitsPlane(Vector2 screen, out Vector3 place);
}
