/*
 * Says whether a posted key or touch went down, up or moved.
 */
namespace orv;

public enum DisplayEventType
{
    Pressed, Released, Move
}
