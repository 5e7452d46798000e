/*
 * A press turns the pointer's place into an index of the text and starts marking if the field is
 * selected. While that lasts, drags and LateFrame both call MarkToPointer, which moves the caret
 * and leaves the anchor. A release ends it.
 */
namespace Widgets;

/// <summary>Mouse and finger: one press sets the caret, two mark a word, three all; a drag marks.</summary>
public partial class TextInput : IDraggable
{
    private const double AgainTime = 0.35;
    private const float AgainDistance = 6; // pixels

    private bool _isMarking;
    private int _presses;
    private double _pressedAt;
    private Vector2 _pressedPlace;

    bool IDraggable.TakesDrags => IsOn;

    bool IDraggable.AtOnce => true;

    protected virtual void OnPress(bool down)
    {
        _isMarking = down && IsSelected && EventCamera.TouchId != EventCamera.KeysId;
        if (!_isMarking || PlaceUnderPointer() is not { } at)
        {
            return;
        }
        bool again = FrameTime.RealNow - _pressedAt < AgainTime && Vector2.Distance(_pressedPlace, EventCamera.TouchPosition) < AgainDistance;
        // Quick presses close together count 1, 2, 3 and then 1 again; each is compared with the
        // one before it.
        _presses = again ? _presses % 3 + 1 : 1;
        (_pressedAt, _pressedPlace) = (FrameTime.RealNow, EventCamera.TouchPosition);
        if (_presses == 1)
        {
            MoveCaret(at, marks: RawInput.Key(KeyCode.LeftShift) || RawInput.Key(KeyCode.RightShift));
            return;
        }
        (int start, int end) = _presses == 2 ? TextSteps.WordAt(_value, at) : (0, _value.Length);
        // Otherwise the next frame would pull the caret from the end of the word to the pointer.
        _isMarking = false;
        _anchor = start;
        MoveCaret(end, marks: true);
    }

    protected virtual void OnDrag(Vector2 move) => MarkToPointer();

    /// <summary>Also while the pointer rests outside: the text moves on under it.</summary>
    private void MarkToPointer()
    {
        if (_isMarking && PlaceUnderPointer() is { } at && at != _caret)
        {
            MoveCaret(at, marks: true);
        }
    }

    private int? PlaceUnderPointer()
    {
        if (!Label.Live() || HitTest.PointOn(Label.Node, EventCamera.LastPointer) is not { } point)
        {
            return null;
        }
        // While composing, the label also holds text that is not in the value, so its indices do
        // not fit; the caret's own place makes MarkToPointer do nothing. Otherwise the scroll
        // shift is taken off first.
        return RawInput.Composing.Length > 0 ? _caret : Math.Min(Label.IndexAt(point - _shift), _value.Length);
    }
}
