namespace yxMobile;

/// <summary>Pointing at a board, or a tap on it, shows a small control from which its video goes over the whole screen.</summary>
public sealed partial class SignagePlayerController
{
    private const uint Touchable = 1 << 8 | 1 << 10 | 1 << 19 | 1 << 20;
    private const float Reach = 10000, FullSizeSide = 480;

    /// <summary>The board under the pointer.</summary>
    private static SignagePlayerController? ms_stayPlayer;

    private static long ms_checkFrameCount = -1;

    /// <returns>Null when the hit is no board.</returns>
    public static SignagePlayerController? FindHit(in Hit hit) =>
        hit.Collider.Node.Get<SignagePlayerController>() is { } board && ms_scenePlayerMap.ContainsKey(board) ? board : null;

    /// <summary>Shows the control, or takes it away.</summary>
    public void OnTouch()
    {
        if (m_currentMovieUrl.Length == 0 || Node.Get<Collider>() is not { } body)
        {
            return;
        }
        Vector3 size = body.Bounds.Size;
        float side = Math.Max(size.X, Math.Max(size.Y, size.Z));
        VideoBoardUIRoot.Find()?.ToggleVideo(m_displayNo, Node, Math.Min(side / FullSizeSide, 1), () => Fullscreen("OnTouch", checkGameMode: true));
    }

    public void RemoveUI() => VideoBoardUIRoot.Find()?.RemoveVideo(m_displayNo);

    /// <summary>For a board whose map gives it a trigger.</summary>
    protected override void TriggerEnter(Collider other) => PointerEnter();

    protected override void TriggerLeave(Collider other) => RemoveUI();

    /// <summary>Once a frame for all boards.</summary>
    private static void CheckPointer()
    {
        if (ms_checkFrameCount == FrameTime.Count)
        {
            return;
        }
        ms_checkFrameCount = FrameTime.Count;
        SignagePlayerController? board = BoardAt(RawInput.Mouse);
        if (board is null && BeamCursorControl.Instance is { } beam)
        {
            board = BoardAt(beam.GetCursorPos().AsVector2());
        }
        if (board == ms_stayPlayer)
        {
            return;
        }
        ms_stayPlayer?.RemoveUI();
        ms_stayPlayer = board;
        board?.PointerEnter();
    }

    private static SignagePlayerController? BoardAt(Vector2 place) =>
        Casts.Ray(MainCameraUtil.ScreenToPointRayFromMainCamera(place.X, place.Y), out Hit hit, Reach, Touchable) ? FindHit(hit) : null;

    private void PointerEnter()
    {
        if (Game is not { m_controlMode: GameDataSet.CTRLMODE_NORMAL } || Game.isWindowBusy_WithoutExclusiveLayer())
        {
            RemoveUI();
        }
        else
        {
            OnTouch();
        }
    }
}
