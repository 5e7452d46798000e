namespace yxMobile;

/// <summary>What the game can show of a web page.</summary>
/// <param name="NeedsBrowser">There are forms, films or other things on it that only a browser has.</param>
internal sealed record WebPage(string Title, IReadOnlyList<PagePart> Parts, bool NeedsBrowser);
