namespace yxMobile;

/// <summary>Hears of new lines in the log.</summary>
public interface IMessageWindowObserver;
