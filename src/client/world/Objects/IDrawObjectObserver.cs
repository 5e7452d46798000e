namespace yxMobile;

/// <summary>Hears when a character comes, changes or goes.</summary>
public interface IDrawObjectObserver;
