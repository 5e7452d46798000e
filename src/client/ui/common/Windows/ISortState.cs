namespace yxMobile;

/// <summary>Remembers how its list is sorted.</summary>
public interface ISortState
{
    void SaveStateSort();

    void LoadStateSort();
}
