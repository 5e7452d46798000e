/*
 * Turns HTML into a flat list of PagePart in a single forward pass. Read alternates between
 * AddText, for what stands before the next bracket, and ReadTag, which moves _at past a tag and
 * passes it to Open or Close. Words gather in _text and finished links in _links until EndPart,
 * called at block tags, at overlong text and at the end of the page, moves both into _parts. An
 * open link is remembered as a target and a start index into _text, so the two have to be reset
 * together.
 */
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace yxMobile;

/// <summary>
/// Reads headings, texts, pictures and links out of HTML, in their order. It runs no scripts and never fails: what it does not know it passes
/// over. Links and pictures lead to web addresses only; a link that begins with <see cref="Bridge"/> says something to the game.
/// </summary>
internal sealed partial class PageReader
{
    public const string Bridge = "game:";

    /// <summary>
    /// LongestAttributes limits only what is searched for attributes; the tag itself is still
    /// skipped to its end.
    /// </summary>
    private const int MostParts = 400, MostPictures = 20, LongestText = 4000, LongestTarget = 2048, LongestAttributes = 4096;

    /// <summary>What stands in them is no text of the page.</summary>
    private static readonly HashSet<string> s_hidden = ["style", "script", "template", "svg"];

    /// <summary>Only a browser has them.</summary>
    private static readonly HashSet<string> s_controls = ["button", "select", "textarea", "iframe", "video", "audio", "canvas", "object"];

    /// <summary>They stand within a line.</summary>
    private static readonly HashSet<string> s_inline =
    [
        "a", "b", "i", "u", "em", "strong", "span", "small", "big", "font", "code", "sub", "sup", "label", "mark", "ruby", "rb", "time", "abbr",
        "wbr", "noscript",
    ];

    private readonly string _html;
    private readonly Uri _address;
    /// <summary>
    /// Links wait in _links so that they come after the text of the line they stand in.
    /// </summary>
    private readonly List<PagePart> _parts = [], _links = [];
    private readonly StringBuilder _text = new();
    /// <summary>
    /// _at is the next character to read. Each turn of the loop in Read moves it forward, which is
    /// what ends the loop.
    /// </summary>
    private int _at, _pictures;
    private string _title = "";
    private bool _isHeading, _needsBrowser;

    /// <summary>Line breaks count until this element ends; empty for none.</summary>
    private string _keepsLines = "";

    /// <summary>Of the open link; empty for none. Its words begin at <see cref="_linkStart"/>.</summary>
    private string _linkTarget = "", _linkName = "";
    /// <summary>
    /// Must not exceed the length of _text, or CloseLink would cut out of range; EndPart sets it to
    /// 0 as it empties the text.
    /// </summary>
    private int _linkStart;

    private PageReader(string html, Uri address) => (_html, _address) = (html, address);

    /// <param name="address">Of the page; links may be written from there.</param>
    public static WebPage Read(string html, Uri address)
    {
        var reader = new PageReader(html, address);
        while (reader._at < html.Length && reader._parts.Count < MostParts)
        {
            int tag = html.IndexOf('<', reader._at);
            tag = tag < 0 ? html.Length : tag;
            reader.AddText(html[reader._at..tag]);
            reader._at = tag;
            if (tag < html.Length)
            {
                reader.ReadTag();
            }
            if (reader._text.Length > LongestText)
            {
                reader.EndPart(); // line breaks alone can do that
            }
        }
        reader.EndPart();
        // A page that yields no parts is also marked for the browser.
        return new(reader._title, reader._parts, reader._needsBrowser || reader._parts.Count == 0);
    }

    /// <summary>
    /// The hyphen belongs to the name, so "data-src" is not taken for "src". A quoted value is
    /// consumed whole, so an equals sign inside it starts no new attribute.
    /// </summary>
    [GeneratedRegex("""([a-z-]{1,32})\s{0,9}=\s{0,9}(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))""", RegexOptions.IgnoreCase)]
    private static partial Regex Attributes { get; }

    private static string Attribute(string attributes, string name)
    {
        foreach (Match match in Attributes.Matches(attributes))
        {
            if (match.Groups[1].Value.Equals(name, StringComparison.OrdinalIgnoreCase))
            {
                // Only one of the three groups has matched and the others are empty, so joining
                // them gives the value however it was quoted. The first attribute of that name
                // counts.
                return WebUtility.HtmlDecode(match.Groups[2].Value + match.Groups[3].Value + match.Groups[4].Value).Trim();
            }
        }
        return "";
    }

    private void ReadTag()
    {
        int name = _at + 1;
        if (name < _html.Length && _html[name] is '!' or '?')
        {
            // A comment may contain ">", so it ends only at "-->"; a doctype or the like ends at
            // the first bracket.
            SkipPast(string.CompareOrdinal(_html, _at, "<!--", 0, 4) == 0 ? "-->" : ">");
            return;
        }
        bool closes = name < _html.Length && _html[name] == '/';
        name += closes ? 1 : 0;
        int end = name;
        while (end < _html.Length && char.IsAsciiLetterOrDigit(_html[end]))
        {
            end++;
        }
        // No tag name follows, as in "a < b": the bracket is text, and stepping over it keeps the
        // loop moving.
        if (end == name)
        {
            AddText("<");
            _at++;
            return;
        }
        string tag = _html[name..end].ToLowerInvariant();
        int close = EndOfTag(end);
        string attributes = _html[end..Math.Min(close, end + LongestAttributes)];
        _at = Math.Min(close + 1, _html.Length);
        if (closes)
        {
            Close(tag);
        }
        else
        {
            Open(tag, attributes);
        }
    }

    private void Open(string tag, string attributes)
    {
        // Block tags end the line before anything else happens, so the cases below start with
        // empty text. Cells and line breaks stay within the part.
        if (!s_inline.Contains(tag) && tag is not ("br" or "td" or "th"))
        {
            EndPart();
        }
        if (s_hidden.Contains(tag) || s_controls.Contains(tag))
        {
            _needsBrowser |= s_controls.Contains(tag);
            // The content is not parsed, so a "<" inside a script opens no tag. Without a closing
            // tag the rest of the page is passed over.
            SkipPast($"</{tag}");
            SkipPast(">");
            return;
        }
        // Blanks are removed first, so "white-space: pre" matches, and so does "pre-wrap".
        if (tag == "pre" || Attribute(attributes, "style").Replace(" ", "").ContainsNoCase("white-space:pre"))
        {
            _keepsLines = tag;
        }
        switch (tag)
        {
            case "title":
                // EndPart has just emptied _text, so it can hold the title for a moment; it is
                // cleared again to keep the title out of the parts. _at stops at the closing tag,
                // which the loop reads next.
                int end = _html.IndexOf("</", _at, StringComparison.Ordinal);
                AddText(_html[_at..(end < 0 ? _html.Length : end)]);
                _title = _text.ToString().Trim();
                _text.Clear();
                _at = end < 0 ? _html.Length : end;
                break;
            case "br":
                _text.Append('\n');
                break;
            case "td" or "th":
                _text.Append(_text.Length > 0 ? "   " : "");
                break;
            case "li":
                _text.Append("・");
                break;
            case "a":
                // Links do not nest: one still open ends where the next begins.
                CloseLink();
                (_linkTarget, _linkName, _linkStart) = (TargetOf(Attribute(attributes, "href"), bridges: true), "", _text.Length);
                break;
            case "img" when _pictures < MostPictures && TargetOf(Attribute(attributes, "src"), bridges: false) is { Length: > 0 } picture:
                _pictures++;
                // Kept for a link around the picture, which may have no words of its own.
                _linkName = Attribute(attributes, "alt");
                _parts.Add(new(PagePartKind.Picture, _linkName, picture));
                break;
            case "input":
                // An input without a type counts as visible.
                _needsBrowser |= !Attribute(attributes, "type").Equals("hidden", StringComparison.OrdinalIgnoreCase);
                break;
            case ['h', >= '1' and <= '6']:
                // Set after the EndPart above, which clears the flag.
                _isHeading = true;
                break;
        }
    }

    private void Close(string tag)
    {
        if (tag == "a")
        {
            CloseLink();
        }
        else if (!s_inline.Contains(tag) && tag is not ("td" or "th"))
        {
            EndPart();
        }
        if (tag == _keepsLines)
        {
            _keepsLines = "";
        }
    }

    /// <summary>A link around a picture is called after the picture, or else after where it leads.</summary>
    private void CloseLink()
    {
        string words = _text.ToString(_linkStart, _text.Length - _linkStart).Trim();
        // Waiting links count towards the limit as well, because EndPart adds them all.
        if (_linkTarget.Length > 0 && _parts.Count + _links.Count < MostParts)
        {
            string name = words.Length > 0 ? words : _linkName.Length > 0 ? _linkName
                : Uri.TryCreate(_linkTarget, UriKind.Absolute, out Uri? target) ? target.Host : "";
            // A target without a host, such as one that begins with Bridge, can leave the link
            // nameless; it is then dropped.
            if (name.Length > 0)
            {
                _links.Add(new(PagePartKind.Link, name, _linkTarget));
            }
        }
        (_linkTarget, _linkName) = ("", "");
    }

    /// <summary>A line that is nothing but a link stands there once; the links of any other line follow it.</summary>
    private void EndPart()
    {
        string text = _text.ToString().Trim();
        // Only a link that already has words is closed. In "Foo <a><img></a>" the trimmed text has
        // 3 characters and the link starts at 4, so it stays open and can take the picture's name.
        if (_linkTarget.Length > 0 && text.Length > _linkStart)
        {
            CloseLink(); // it goes around several lines: the first gives it its name
        }
        // A list item holding just the link "News" has the text "・News"; without its bullet that
        // equals the link, so only the link is added.
        if (text.Length > 0 && !(_links is [var only] && text.TrimStart('・') == only.Text))
        {
            _parts.Add(new(_isHeading ? PagePartKind.Heading : PagePartKind.Text, text));
        }
        _parts.AddRange(_links);
        _links.Clear();
        _text.Clear();
        (_linkStart, _isHeading) = (0, false);
    }

    private void AddText(string html)
    {
        // Decoding comes after the tags were split off, so "&lt;b&gt;" shows as "<b>" and is not
        // read as a tag.
        foreach (char c in WebUtility.HtmlDecode(html))
        {
            if (c is '\n' && _keepsLines.Length > 0)
            {
                _text.Append(c);
            }
            else if (c is ' ' or '\t' or '\r' or '\n')
            {
                // A run of blanks becomes one space, and none at the start of a part. A
                // non-breaking space is not in this list and is kept.
                _text.Append(_text.Length > 0 && !char.IsWhiteSpace(_text[^1]) ? " " : "");
            }
            else if (!char.IsControl(c))
            {
                _text.Append(c);
            }
            if (_text.Length > LongestText)
            {
                EndPart();
            }
        }
    }

    /// <returns>Empty for what leads nowhere on the web.</returns>
    private string TargetOf(string address, bool bridges)
    {
        // A place within the same page, "#top" for example, is no target either.
        if (address.Length is 0 or > LongestTarget || address[0] == '#')
        {
            return "";
        }
        if (bridges && address.StartsWith(Bridge, StringComparison.OrdinalIgnoreCase))
        {
            return address;
        }
        return Uri.TryCreate(_address, address, out Uri? target) && target.Scheme is "http" or "https" ? target.AbsoluteUri : "";
    }

    /// <returns>Where its bracket is, or the end of the page.</returns>
    private int EndOfTag(int from)
    {
        // Holds the quote that is open, so the bracket in title="a>b" does not end the tag. A
        // quote that is never closed runs to the end of the page.
        char quote = '\0';
        for (int i = from; i < _html.Length; i++)
        {
            char c = _html[i];
            if (quote != '\0')
            {
                quote = c == quote ? '\0' : quote;
            }
            else if (c == '>')
            {
                return i;
            }
            else if (c is '"' or '\'')
            {
                quote = c;
            }
        }
        return _html.Length;
    }

    private void SkipPast(string mark)
    {
        // Case is ignored because Open passes the tag in lower case while the page may write
        // "</SCRIPT>".
        int end = _html.IndexOf(mark, _at, StringComparison.OrdinalIgnoreCase);
        _at = end < 0 ? _html.Length : end + mark.Length;
    }
}
