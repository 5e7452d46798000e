namespace yxMobile;

/// <summary>Hears of changed items.</summary>
public interface ISyncItemManagerObserver;
