/*
 * Sorts the lesson types by control and by device, so that the rest of the class can ask about a
 * group instead of naming types. LessonOf and DeviceOf split a type into its two halves, as
 * Zoom_PS4 into Zoom and PS4. The flags are read from m_type, so they change as soon as init sets
 * it.
 */
using Lesson = yxMobile.SwitchMoveNaviControl.Type;

namespace yxMobile;

/// <summary>What each type teaches, and for which device.</summary>
public sealed partial class EasyMoveNaviControl
{
    /// <summary>
    /// The order carries meaning: IsWatched and the ranges in DeviceOf compare positions, so a new
    /// type must go into the right block.
    /// </summary>
    public enum Type
    {
        Move, Camera, Move2, Camera2, Move3, Move4, Camera3, Camera4, Zoom, Zoom_SW, Quest, Cursor,
        Move_PS4, Camera_PS4, Zoom_PS4, Cursor_PS4, MenuGroup_PS4, MenuGroup_SW,
        Move_Xbox, Camera_Xbox, Zoom_Xbox, MenuGroup_Xbox, Move_Mouse, Camera_Mouse, Zoom_Mouse, RudizuMove, RudizuCamera
    }

    /// <summary>
    /// RudizuCamera counts as a move type and as a camera type, so either a step or a turn fulfils
    /// it.
    /// </summary>
    public bool isMoveType => IsWatched && LessonOf(m_type) == Lesson.Move || m_type == Type.RudizuCamera;

    public bool isCameraType => IsWatched && LessonOf(m_type) == Lesson.Camera;

    public bool isZoomType => LessonOf(m_type) == Lesson.Zoom;

    public bool isCursorType => LessonOf(m_type) == Lesson.Cursor;

    public bool isMenuGroupType => LessonOf(m_type) == Lesson.MenuGroup;

    /// <summary>In help mode it closes when anything else takes over the screen.</summary>
    public bool isExcludeLayerOffMode => IsWatched && m_type != Type.Quest && !isCursorType;

    /// <summary>The first four types only show their picture.</summary>
    private bool IsWatched => m_type >= Type.Move3;

    /// <summary>
    /// A type that is not listed falls through to Camera.
    /// </summary>
    public static Lesson LessonOf(Type type) => type switch
    {
        Type.Move or Type.Move2 or Type.Move3 or Type.Move4 or Type.Move_PS4 or Type.Move_Xbox or Type.Move_Mouse or Type.RudizuMove => Lesson.Move,
        Type.Zoom or Type.Zoom_SW or Type.Zoom_PS4 or Type.Zoom_Xbox or Type.Zoom_Mouse => Lesson.Zoom,
        Type.MenuGroup_PS4 or Type.MenuGroup_SW or Type.MenuGroup_Xbox => Lesson.MenuGroup,
        Type.Cursor or Type.Cursor_PS4 => Lesson.Cursor,
        Type.Quest => Lesson.Quest,
        _ => Lesson.Camera,
    };

    /// <summary>
    /// MenuGroup_SW stands just behind the PS4 range and is named in the first arm.
    /// </summary>
    private static GuideDevice DeviceOf(Type type) => type switch
    {
        Type.Move4 or Type.Camera4 or Type.Zoom_SW or Type.Cursor or Type.MenuGroup_SW => GuideDevice.NSwitch,
        >= Type.Move_PS4 and <= Type.MenuGroup_PS4 => GuideDevice.PS4,
        >= Type.Move_Xbox and <= Type.MenuGroup_Xbox => GuideDevice.Xbox,
        >= Type.Move_Mouse and <= Type.Zoom_Mouse => GuideDevice.Mouse,
        _ => GuideDevice.Touch,
    };
}
