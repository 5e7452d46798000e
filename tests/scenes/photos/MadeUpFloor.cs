/*
 * Plays the part of an AR device that is ready and permitted as soon as it is asked. The room,
 * 5000 below the origin, holds the eye and its camera, and stays inactive until Show turns it on.
 * A caller sets PlaneCount to decide whether a look at the floor counts as a hit.
 */
namespace Scenes.Photos;

/// <summary>A device with a camera of its own that looks at a floor: far below the world, and as small as a room.</summary>
internal sealed class MadeUpFloor : IArService
{
    private static readonly Vector3 s_middle = new(0, -5000, 0);

    private readonly Node _room = new("Room") { Position = s_middle };
    private readonly Camera _camera;

    public MadeUpFloor()
    {
        Eye = new Node("Eye", _room) { LocalPosition = new(0, 1.4f, -3) };
        Eye.LookAt(s_middle);
        _camera = Eye.Add(new Camera { Near = 0.05f, Far = 50, Background = Colour.Hex("B9C4D6"), Depth = 1 });
        _room.Active = false;
    }

    public ArState State { get; private set; } = ArState.None;

    public bool MayUseCamera { get; private set; }

    public int PlaneCount { get; set; }

    public Node Eye { get; }

    Node? IArService.Eye => Eye;

    public void CheckAvailability() => State = ArState.Ready;

    public void Install()
    {
    }

    public void AskForCamera(Action granted, Action denied)
    {
        MayUseCamera = true;
        granted();
    }

    public void Show(bool shown) => _room.Active = shown;

    public void Reset()
    {
    }

    public bool HitsPlane(Vector2 screen, out Vector3 place)
    {
        Ray ray = _camera.ScreenRay(screen.X, screen.Y);
        // Solves the ray for the floor's height: from -4998.6 with a downward slope of -0.5 the
        // distance is 2.8. A ray that points up gives a negative distance, which the return value
        // rejects, though place is filled in all the same.
        float distance = (s_middle.Y - ray.Origin.Y) / ray.Direction.Y;
        place = ray.Origin + ray.Direction * distance;
        return distance > 0 && PlaneCount > 0;
    }
}
