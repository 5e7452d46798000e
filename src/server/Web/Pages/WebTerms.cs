/*
 * Shows the terms of AgreementData in the browser. WebPolicy borrows Show, whose pre-line style
 * keeps a message's newlines as line breaks.
 */
namespace Server;

/// <summary>The full terms of use, for the browser.</summary>
public sealed class WebTerms : IWebRequest
{
    public string Path => "/web_terms";

    public object Answer(Fields fields, LocalWorld world) => Show(AgreementData.Texts.Of(fields.Language(), world.TemporaryFolder));

    internal static Page Show((string Title, string Message) text) =>
        new(text.Title, $"<p style=\"white-space:pre-line\">{Page.Text(text.Message)}</p>");
}
