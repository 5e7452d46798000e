namespace yxMobile;

/// <summary>Tells the scroll view how long all items of a list are together.</summary>
public class ZQUIVrScrollBounds : ListBounds
{
    public ZQUIVrWrapContent vrWrapContent
    {
        set => List = value;
    }
}
