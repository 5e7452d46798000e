/*
 * Wraps a title and a piece of HTML in a complete, styled page, which WebRequests sends as
 * text/html. The title is encoded here, but the body goes in as it is, so whoever builds it must
 * encode outside texts.
 */
using System.Net;

namespace Server;

/// <summary>A page for the player's browser.</summary>
/// <param name="Body">HTML. Texts from outside belong into <see cref="Text"/>.</param>
public sealed record Page(string Title, string Body)
{
    public static string Text(string text) => WebUtility.HtmlEncode(text);

    /// <summary>
    /// With two dollar signs only double braces insert a value; the single ones of the CSS stay
    /// text.
    /// </summary>
    public string ToHtml() => $$"""
        <!doctype html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>{{Text(Title)}}</title><style>
        body{margin:0;background:#1f2652;color:#fff8ea;font:17px/1.6 sans-serif}
        main{max-width:34em;margin:8vh auto;padding:2em;background:#fbebcd;color:#2b2f5c;border-radius:28px 10px 28px 10px}
        h1{color:#8a4b12;font-size:1.5em;margin-top:0}
        button{display:block;width:100%;margin:.6em 0;padding:.8em;border:0;border-radius:18px 7px 18px 7px;background:#62dcc3;color:#1b2148;font:inherit;font-weight:bold;cursor:pointer}
        </style></head><body><main><h1>{{Text(Title)}}</h1>{{Body}}</main></body></html>
        """;
}
