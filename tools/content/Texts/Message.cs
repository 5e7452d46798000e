namespace ContentBuilder.Texts;

/// <summary>One text of the game.</summary>
/// <param name="Label">A second key; may be empty.</param>
/// <param name="Place">Where it is shown, which bounds its width.</param>
/// <param name="Texts">Japanese, English, traditional Chinese.</param>
public sealed record Message(int Number, string Label, MessagePlace Place, string[] Texts);
