namespace util;

/// <param name="text">What was read.</param>
/// <param name="nextOfs">The offset behind it.</param>
[Spare]
public sealed record GetTextFromByteResult(string text, int nextOfs);
