namespace Widgets;

/// <summary>What happens to a node with a <see cref="TouchArea"/>. Its components hear it by the names of these operations.</summary>
/// <remarks>
/// Any component may simply have an operation of such a name, private or not. The interface is for those that need the name for
/// something else too, as <see cref="Button.OnClick"/>.
/// </remarks>
public interface ITouched
{
    void OnHover(bool over)
    {
    }

    void OnPress(bool down)
    {
    }

    void OnSelect(bool selected)
    {
    }

    void OnClick()
    {
    }

    /// <summary>After the second of two clicks within 0.35 s.</summary>
    void OnDoubleClick()
    {
    }

    void OnDragStart()
    {
    }

    /// <param name="move">Units of the interface since the last call.</param>
    void OnDrag(Vector2 move)
    {
    }

    void OnDragEnd()
    {
    }

    /// <param name="delta">0.1 for each notch of the wheel, positive away from the player.</param>
    void OnScroll(float delta)
    {
    }

    /// <summary>A key went down.</summary>
    void OnKey(KeyCode key)
    {
    }

    /// <summary>An arrow key, or a direction of the game pad as one. Comes again while it is held.</summary>
    void OnNavigate(KeyCode key)
    {
    }
}
