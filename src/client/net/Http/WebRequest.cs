using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace tbx;

/// <summary>One web request. It works on other threads; the main thread asks each frame how far it is.</summary>
public sealed class WebRequest : IDisposable
{
    /// <summary>For <see cref="MostBytes"/> of a page or an answer, and of a file of the game.</summary>
    public const int LargestAnswer = 16 << 20, LargestFile = 256 << 20;

    private const int LargestPicture = 8 << 20;

    /// <summary>A picture that sends nothing for so long has failed.</summary>
    private static readonly TimeSpan s_picturePatience = TimeSpan.FromSeconds(30);

    /// <summary>How fast an answer of unknown length seems to come near its end.</summary>
    private const float UnknownLength = 65536;

    private static readonly HttpClient s_client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(2),
        ConnectCallback = OwnServers.Connect,
        Proxy = new OutsideProxy(),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan, // the owners count their own
    };

    [SuppressMessage("Usage", "CA2213", Justification = "The worker may still ask it. Its timer ends with the work.")]
    private readonly CancellationTokenSource _cancel = new();
    private volatile bool _done;
    private volatile float _progress;
    private volatile int _received;

    /// <param name="body">Null for a GET.</param>
    public WebRequest(string url, byte[]? body = null) => (Url, Body) = (url, body);

    public string Url { get; }
    public byte[]? Body { get; }
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>A longer answer counts as an error. It is counted unpacked: a small one may become gigabytes.</summary>
    public int MostBytes { get; init; } = LargestAnswer;

    /// <summary>It fails when nothing has come for so long. For those whose owner does not count.</summary>
    public TimeSpan Patience { get; init; } = Timeout.InfiniteTimeSpan;

    /// <summary>Asks the server whether it wants the body before it sends it.</summary>
    public bool UseContinue { get; set; }

    /// <summary>The rest may be read once this is true.</summary>
    public bool IsDone => _done;

    /// <summary>0 to 1. It changes whenever something has arrived.</summary>
    public float Progress => _progress;

    /// <summary>Bytes of the answer so far.</summary>
    public int Received => _received;

    /// <summary>There was no answer.</summary>
    public bool IsConnectionError { get; private set; }

    public bool IsHttpError => Status >= 400;

    /// <summary>0 without an answer.</summary>
    public int Status { get; private set; }

    /// <summary>Null when all went well.</summary>
    public string? Error { get; private set; }

    public byte[] Bytes { get; private set; } = [];

    /// <summary>Where the answer comes from, after all redirects; null without one.</summary>
    public Uri? Source { get; private set; }

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>For a picture from outside the game. It ends by itself.</summary>
    public static WebRequest ForPicture(string url) => new(url) { MostBytes = LargestPicture, Patience = s_picturePatience };

    public void Send() => Task.Run(Work);

    public void Abort() => _cancel.Cancel();

    public void Dispose() => Abort();

    private async Task Work()
    {
        try
        {
            using HttpRequestMessage message = Build();
            _cancel.CancelAfter(Patience);
            using HttpResponseMessage answer = await s_client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, _cancel.Token).ConfigureAwait(false);
            Bytes = await Read(answer).ConfigureAwait(false);
            Source = answer.RequestMessage?.RequestUri;
            Status = (int)answer.StatusCode;
            Error = IsHttpError ? $"HTTP/{answer.Version} {Status} {answer.ReasonPhrase}" : null;
        }
        catch (Exception e)
        {
            IsConnectionError = true;
            Error = e is OperationCanceledException ? "Request aborted" : e.GetBaseException().Message;
        }
        _cancel.CancelAfter(Timeout.InfiniteTimeSpan);
        _progress = 1;
        _done = true;
    }

    private HttpRequestMessage Build()
    {
        var message = new HttpRequestMessage(Body is null ? HttpMethod.Get : HttpMethod.Post, Url);
        message.Headers.ExpectContinue = UseContinue && Body is not null;
        if (Body is not null)
        {
            message.Content = new ByteArrayContent(Body);
        }
        foreach ((string name, string value) in Headers)
        {
            if (!name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase))
            {
                message.Headers.TryAddWithoutValidation(name, value);
            }
            else if (message.Content is not null && MediaTypeHeaderValue.TryParse(value, out MediaTypeHeaderValue? type))
            {
                message.Content.Headers.ContentType = type;
            }
        }
        return message;
    }

    private async Task<byte[]> Read(HttpResponseMessage answer)
    {
        long? length = answer.Content.Headers.ContentLength;
        using Stream from = await answer.Content.ReadAsStreamAsync(_cancel.Token).ConfigureAwait(false);
        using var into = new MemoryStream();
        byte[] piece = new byte[81920];
        int read;
        while ((read = await from.ReadAsync(piece, _cancel.Token).ConfigureAwait(false)) > 0)
        {
            _cancel.CancelAfter(Patience);
            into.Write(piece, 0, read);
            if (into.Length > MostBytes)
            {
                throw new InvalidDataException("The answer is too long.");
            }
            _received = (int)into.Length;
            _progress = length > 0 ? Math.Min((float)into.Length / length.Value, 0.9999f) : into.Length / (into.Length + UnknownLength);
        }
        return into.ToArray();
    }
}
