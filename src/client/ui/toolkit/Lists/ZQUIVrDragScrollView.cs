namespace yxMobile;

/// <summary>Lets a list be dragged by its rows.</summary>
public class ZQUIVrDragScrollView : DragForward;
