using System.Globalization;

namespace yxMobile;

/// <summary>Parts of long downloads, so that an interrupted one goes on where it was.</summary>
public static partial class CacheLib
{
    /// <summary>Oldest first. One is written at a time.</summary>
    private static readonly List<WritePartsState> m_writePartsList = [];

    /// <summary>Any change of the file or of the way it is cut gives another name, so that old parts are never mixed with new ones.</summary>
    public static string makePartsName(string res_id, int resourceSize, int blockSize, int blockNum, int blockNo, byte[] hash) =>
        string.Create(CultureInfo.InvariantCulture, $"{res_id}_[{Util.MD5ToString(hash)}_{resourceSize}_{blockSize}_{blockNum}_{blockNo}]");

    /// <summary>A worker writes it.</summary>
    /// <returns>False when no file may have that name.</returns>
    public static bool saveParts(byte[] bytes, string res_id, int resourceSize, int blockSize, int blockNum, int blockNo, byte[] hash)
    {
        if (!IsFileName(res_id))
        {
            return false;
        }
        m_writePartsList.Add(new(res_id, PartsFolder(res_id) + makePartsName(res_id, resourceSize, blockSize, blockNum, blockNo, hash), bytes));
        return true;
    }

    /// <param name="dataSize">Bytes that the part must have. If not, all parts of the resource go.</param>
    public static byte[]? loadParts(string res_id, int resourceSize, int blockSize, int blockNum, int blockNo, int dataSize, byte[] hash)
    {
        if (!IsFileName(res_id))
        {
            return null;
        }
        string file = PartsFolder(res_id) + makePartsName(res_id, resourceSize, blockSize, blockNum, blockNo, hash);
        if (!IO_File.Exists(file))
        {
            return null;
        }
        if (IO_File.getFileSize(file) != dataSize)
        {
            deletePartsAll(res_id);
            return null;
        }
        byte[]? bytes = null;
        Try(() => bytes = IO_File.ReadAllBytes(file));
        return bytes;
    }

    public static void deletePartsAll(string res_id)
    {
        if (!IsFileName(res_id))
        {
            return;
        }
        Try(() =>
        {
            foreach (string file in IO_Directory.GetFiles(PartsFolder(res_id), res_id + "_[*]"))
            {
                IO_File.TryDelete(file);
            }
        });
        foreach (WritePartsState part in m_writePartsList)
        {
            if (part.m_res_id == res_id)
            {
                part.Cancel();
            }
        }
        m_writePartsList.RemoveAll(part => part.m_res_id == res_id);
    }

    private static void proceedWritePartsList()
    {
        if (m_writePartsList.Count > 0 && m_writePartsList[0].Proceed())
        {
            m_writePartsList.RemoveAt(0);
        }
    }

    private static string PartsFolder(string res_id) => IsFilm(res_id) ? pathMovie : path;

    private sealed class WritePartsState(string res_id, string filename, byte[] data)
    {
        private Task? _writing;

        public string m_res_id => res_id;

        /// <returns>True when it is written, or cannot be: then it is fetched again.</returns>
        public bool Proceed()
        {
            _writing ??= Task.Run(() => Try(() => IO_File.WriteAllBytes(filename, data)));
            return _writing.IsCompleted;
        }

        /// <summary>Nobody wants it any more. One that is being written goes when it is there.</summary>
        public void Cancel() => _writing?.ContinueWith(_ => IO_File.TryDelete(filename), TaskScheduler.Default);
    }
}
