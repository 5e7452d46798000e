using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using Wire;

namespace RMQ;

/// <summary>
/// The engine over a plain TCP connection: frames go out and come in as they are. Connecting and writing keep the main thread until they are
/// done; reading takes only what is there.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "It lives as long as the program. A clean-up closes the socket.")]
public sealed class RMQTcpThread() : SocketEngine(History, RMQTcp2.Statistics, report: null)
{
    public const int TIMEOUT_READ_TIME = 60000;

    public static readonly ConnectionHistory History = new(gameServerWait: 15000);

    /// <summary>Bytes that are read in one step.</summary>
    private const int MostRead = 1536000;

    private readonly ByteWriter _frame = new();
    private byte[] _read = [];
    private TcpClient? m_tcpClient;
    private NetworkStream? m_networkStream;

    protected override int LongestSilence => TIMEOUT_READ_TIME;

    protected override int m_disableNetworkWaitTime => 60000;

    public override bool socketClose()
    {
        m_networkStream?.Dispose();
        m_tcpClient?.Dispose();
        (m_networkStream, m_tcpClient) = (null, null);
        return true;
    }

    protected override bool OpenLine(bool resumes)
    {
        if (!tcpConnection(Asked.m_hostName, Asked.m_port))
        {
            return false;
        }
        LineIsOpen(resumes);
        return true;
    }

    protected override bool sendNet(int netType, ReadOnlySpan<byte> sendData, string label)
    {
        ClientFrame.Write(_frame.Clear(), netType, sendData);
        try
        {
            (m_networkStream ?? throw new IOException("There is no socket.")).Write(_frame.Written);
        }
        catch (IOException e)
        {
            SendFailed(e.Message);
            return false;
        }
        HasSent(_frame.Length);
        return true;
    }

    protected override bool TakeArrived()
    {
        int count = Math.Min(Math.Min(m_tcpClient?.Available ?? 0, Room), MostRead);
        if (count == 0)
        {
            return true;
        }
        if (_read.Length < count)
        {
            _read = new byte[Math.Max(count, 2 * _read.Length)];
        }
        return TakeBytes(_read.AsSpan(0, m_networkStream!.Read(_read, 0, count)));
    }

    /// <summary>Only a broken line ends the connection: what makes no sense has left the ring, and the next frame may.</summary>
    protected override void ReceivingFailed(Exception e)
    {
        if (e is IOException or SocketException or ObjectDisposedException)
        {
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.READ, e.Message);
        }
    }

    private bool tcpConnection(string host, int port)
    {
        try
        {
            m_tcpClient = new TcpClient(host, port);
            m_networkStream = m_tcpClient.GetStream();
            return true;
        }
        catch (Exception e) when (e is SocketException or ArgumentException or InvalidOperationException)
        {
            socketClose();
            return false;
        }
    }
}
