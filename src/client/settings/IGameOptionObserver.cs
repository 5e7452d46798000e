namespace yxMobile;

/// <summary>Takes changed options.</summary>
public interface IGameOptionObserver
{
    void optionUpdated();
}
