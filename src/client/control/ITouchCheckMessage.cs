namespace yxMobile;

/// <summary>Takes touches before the character does.</summary>
public interface ITouchCheckMessage;
