namespace yxMobile;

/// <summary>Hears the rows of the titles' window.</summary>
public interface DegreeClickItemListener
{
    void OnClickItem(int tagNo, int listItemNo, string text);
}
