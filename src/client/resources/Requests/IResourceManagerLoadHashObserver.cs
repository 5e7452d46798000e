namespace yxMobile;

/// <summary>Asked which files a model consists of.</summary>
public interface IResourceManagerLoadHashObserver
{
    /// <param name="idList">Null when the server does not know the model.</param>
    void hashLoaded(long id, ResourceIdDataSet[]? idList);
}
