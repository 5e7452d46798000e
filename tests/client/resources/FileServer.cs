/*
 * Plays the server's end of the connection by catching the calls made on IRMQ: writeBegin starts a
 * message, the write calls add its fields, and writeEnd puts it into Waiting. Answer takes the
 * file requests from there and passes them to Send, which builds a block and hands it to the
 * manager through Deliver. A test can therefore change Files or State between a request and its
 * answer.
 */
using System.Reflection;
using RMQ;
using util;
using Wire;
using yxMobile;

namespace ClientTests;

/// <summary>A connection behind which files lie. It notes every message and answers when the test wants it.</summary>
public class FileServer : DispatchProxy
{
    private readonly List<object> _message = [];

    public Dictionary<string, byte[]> Files { get; } = [];

    public int State { get; set; } = IRMQState.IRMQ_STATE_UP;

    /// <summary>Messages that were not answered, each with its id and its fields.</summary>
    public List<object[]> Waiting { get; } = [];

    /// <summary>Blocks that were asked for since the start, as "id 0".</summary>
    public List<string> Asked { get; } = [];

    public static FileServer Connect()
    {
        IRMQ connection = Create<IRMQ, FileServer>();
        InstanceManager.getInstance().setInstance(connection, INSTANCEID.RMQ);
        var writer = new SendMessage();
        InstanceManager.getInstance().setInstance(writer, INSTANCEID.SENDMESSAGE);
        // The proxy is a subclass of FileServer that also implements IRMQ, so one object is both
        // the connection and the test's handle on it.
        return (FileServer)(object)connection;
    }

    /// <summary>Sends what was asked for.</summary>
    /// <returns>False when nothing was.</returns>
    public bool Answer(ResourceManager to)
    {
        object[][] asked = [.. Waiting.Where(static m => (int)m[0] == ProtocolIds.CL_FILEDATA_REQUEST)];
        // The list is cleared before sending because an arriving block can make the manager write
        // a new request, which belongs to the next round. Waiting messages of other kinds are
        // dropped.
        Waiting.Clear();
        foreach (object[] block in asked)
        {
            Send(to, (string)block[1], (int)block[2], (int)block[3]);
        }
        return asked.Length > 0;
    }

    public void Send(ResourceManager to, string id, int number, int blockSize, byte[]? hash = null)
    {
        byte[] file = Files.GetValueOrDefault(id, []);
        // Of 17 bytes in blocks of 4, number 4 starts at 16 with length 1, and the count is (17 +
        // 3) / 4 = 5. A number past the end or an unknown id gives length 0.
        int start = Math.Min(number * blockSize, file.Length), length = Math.Min(blockSize, file.Length - start);
        Deliver(to, ProtocolIds.SV_FILEDATA_RESULT,
            body => body.Text32(id).I32(file.Length).I32(blockSize).I32((file.Length + blockSize - 1) / blockSize).I32(number).I32(length)
            .Bytes(hash ?? Util.makeHash(file)).Bytes(file.AsSpan(start, length)));
    }

    public static void Deliver(observer.IRecvMessageObserver to, int id, Action<ByteWriter> write)
    {
        var body = new ByteWriter();
        write(body);
        byte[] bytes = body.Written.ToArray();
        to.recvMessage(id, new BinaryAdapter(bytes, 0, bytes.Length));
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        switch (method!.Name)
        {
            case "getState":
                return State;
            case "isWriteOk":
                return State == IRMQState.IRMQ_STATE_UP;
            case "writeBegin":
                _message.Clear();
                return true;
            case "writeInt32" or "writeString32":
                _message.Add(args![0]!);
                return true;
            case "writeEnd":
                // The fields are copied because the list is used again. Field 0 is the message id;
                // a file request has resource id, block number and block size behind it.
                Waiting.Add([.. _message]);
                if ((int)_message[0] == ProtocolIds.CL_FILEDATA_REQUEST)
                {
                    Asked.Add($"{_message[1]} {_message[2]}");
                }
                return true;
            default:
                // A value type needs a boxed default, as null cannot be returned for it.
                return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
        }
    }
}
