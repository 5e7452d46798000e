namespace yxMobile;

/// <summary>What another player says to those who arrive.</summary>
/// <param name="Comment">Empty for the usual words.</param>
/// <param name="ClassName">Empty when the server does not tell class and level.</param>
public sealed record Greeting(int CharacterId, string Nickname, string Comment, string ClassName, int Level);
