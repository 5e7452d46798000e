namespace yxMobile;

/// <summary>A widget whose drag the character's control reads, as the easy pad does with its camera button.</summary>
public sealed class DragHandle : Behaviour, ITouched
{
    public bool IsDrag { get; private set; }

    /// <summary>Pixels that it was dragged since the last <see cref="ResetDelta"/>.</summary>
    public Vector2 DragDelta { get; private set; }

    public void ResetDelta() => DragDelta = Vector2.Zero;

    public void OnPress(bool down) => IsDrag = down;

    public void OnDrag(Vector2 delta) => DragDelta += delta;
}
