/*
 * Connects the web host with the IWebRequest classes. Map gives each one its path; for a call,
 * Read gathers the fields from address, path and form, the class answers, and Write picks the
 * format by the type of the answer. Bad input ends as status 400 with the exception's message,
 * while other exceptions go on to the host.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;

namespace Server;

/// <summary>Brings each request to the class that answers it.</summary>
internal static class WebRequests
{
    /// <summary>The client searches some answers as text, so nothing may be escaped without need.</summary>
    private static readonly JsonSerializerOptions s_json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static void Map(WebApplication host, LocalWorld world)
    {
        // One object serves all calls to its path, also at the same time, so state kept in such a
        // class is shared between them.
        foreach (IWebRequest request in Implementations.Of<IWebRequest>())
        {
            host.Map(request.Path, context => Answer(context, request, world));
        }
    }

    private static async Task Answer(HttpContext context, IWebRequest request, LocalWorld world)
    {
        try
        {
            Fields fields = await Read(context.Request).ConfigureAwait(false);
            await Write(context.Response, request.Answer(fields, world)).ConfigureAwait(false);
        }
        catch (Exception e) when (e is BadFieldException or InvalidDataException or BadHttpRequestException)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            await context.Response.WriteAsync(e.Message).ConfigureAwait(false);
        }
    }

    private static async Task<Fields> Read(HttpRequest request)
    {
        // Names are compared exactly, upper and lower case apart.
        Dictionary<string, StringValues> all = new(request.Query, StringComparer.Ordinal);
        foreach ((string name, object? part) in request.RouteValues) // the pieces of the path in braces
        {
            // A piece of the path replaces a query value of the same name.
            all[name] = part as string;
        }
        if (request.HasFormContentType)
        {
            foreach ((string name, StringValues value) in await request.ReadFormAsync().ConfigureAwait(false))
            {
                // The same value in address and form counts once. Different ones are kept side by
                // side, and Fields then refuses the name: token=a in the address with token=b in
                // the form gives 400.
                all[name] = all.TryGetValue(name, out StringValues other) && other != value ? StringValues.Concat(other, value) : value;
            }
        }
        return new(all);
    }

    private static Task Write(HttpResponse response, object answer)
    {
        // Keeps browsers from storing answers, which may differ at the next call.
        response.Headers.CacheControl = "no-store";
        switch (answer)
        {
            case Page page:
                response.ContentType = "text/html; charset=utf-8";
                return response.WriteAsync(page.ToHtml());
            case Picture picture:
                response.ContentType = "image/png";
                return response.Body.WriteAsync(picture.Bytes).AsTask();
            case FilmFile film:
                // Ranges let a player fetch part of a film, for example to jump ahead.
                return Results.File(film.Path, film.ContentType, enableRangeProcessing: true).ExecuteAsync(response.HttpContext);
            case Redirect redirect:
                response.Redirect(redirect.To);
                return Task.CompletedTask;
            // Everything else becomes JSON, a plain string too, which then arrives in quotes.
            default:
                response.ContentType = "application/json; charset=utf-8";
                return response.WriteAsync(JsonSerializer.Serialize(answer, s_json));
        }
    }
}
