using System.Security.Cryptography;

namespace yxMobile;

/// <summary>What lies behind an address: a file of this machine, or a page of the web. Workers read it; the main thread asks each frame.</summary>
internal sealed class UrlContent(string url) : IDisposable
{
    public const string FileScheme = "file://";

    /// <summary>Leaves cores to the frame and to the connection, however many files are wanted at once.</summary>
    private static readonly TaskFactory s_readers = new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default,
        Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    private readonly WebRequest? _web = url.StartsWith(FileScheme, StringComparison.Ordinal) ? null : new(url) { MostBytes = WebRequest.LargestFile };
    private Task<(byte[] Bytes, byte[] Hash)>? _file;
    private volatile bool _disposed;

    public string Url => url;

    public bool IsDone => _web?.IsDone ?? _file?.IsCompleted == true;

    /// <summary>Null when all went well.</summary>
    public string? Error => _web is not null ? _web.Error : _file?.Exception?.GetBaseException().Message;

    /// <summary>Empty until it is done.</summary>
    public byte[] Bytes => _web is not null ? _web.Bytes : Read ? _file!.Result.Bytes : [];

    /// <summary>MD5 of the bytes; null where no worker made it.</summary>
    public byte[]? Hash => Read ? _file!.Result.Hash : null;

    private bool Read => _file?.IsCompletedSuccessfully == true;

    public void Send()
    {
        if (_web is not null)
        {
            _web.Send();
            return;
        }
        _file = s_readers.StartNew(() =>
        {
            ObjectDisposedException.ThrowIf(_disposed, this);
            byte[] bytes = File.ReadAllBytes(url[FileScheme.Length..]);
            return (bytes, bytes.Length == 0 ? new byte[16] : MD5.HashData(bytes));
        });
    }

    public void Dispose()
    {
        _disposed = true;
        _web?.Dispose();
    }
}
