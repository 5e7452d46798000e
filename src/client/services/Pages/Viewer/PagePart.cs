namespace yxMobile;

/// <summary>A piece of a web page that the game can show.</summary>
/// <param name="Text">Of a picture: what it shows, for those who cannot see it.</param>
/// <param name="Target">Of a link where it leads, of a picture where it is.</param>
internal sealed record PagePart(PagePartKind Kind, string Text, string Target = "");
