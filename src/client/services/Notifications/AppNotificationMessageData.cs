namespace yxMobile;

/// <summary>Texts of the game's own notifications, each in every language.</summary>
/// <param name="rebootMessages">English first, then Japanese, then traditional Chinese.</param>
internal sealed record AppNotificationMessageData(IReadOnlyList<string>? rebootMessages);
