using System.Security.Cryptography;

namespace yxMobile;

public sealed partial class ResourceManager
{
    /// <summary>One file that is fetched from the server, block by block.</summary>
    private sealed class DownloadRequestData(ResourceIdDataSet id, int adlFlags, int blockSize)
    {
        /// <summary>No resource is larger; a larger number in a message is damaged.</summary>
        private const int LargestFile = 1 << 29;

        private readonly IncrementalHash _sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);

        /// <summary>Bytes that are in the sum.</summary>
        private int _summed;

        private byte[]? m_data;

        /// <summary>Which blocks are there; null before the first.</summary>
        private bool[]? m_dlblocks;

        /// <summary>Times that a block was asked for again since the last one came.</summary>
        public int m_retryCount;

        /// <summary>Times that the file changed on the server meanwhile.</summary>
        public int m_retryTotalCount;

        /// <summary>A block of it is on its way.</summary>
        public bool m_requested;

        /// <summary>It was handed over, or cannot be had. The others of the same request go on.</summary>
        public bool m_completed;

        /// <summary>A copy: hash and size become those that the server tells.</summary>
        public ResourceIdDataSet Id { get; } = id.Copy();

        public int m_requestBlockSize => blockSize;

        public bool SavesParts => (adlFlags & ADL_FLAG_DL_SAVE_PARTS) != 0;

        /// <summary>Bytes of the whole file; 0 before the first block.</summary>
        public int m_totalSize => m_data?.Length ?? 0;

        public int m_totalCount => m_dlblocks?.Length ?? 0;

        /// <summary>The first block that is missing; -1 when none is.</summary>
        public int m_nowCount => m_dlblocks is null ? 0 : Array.IndexOf(m_dlblocks, false);

        /// <summary>Makes place for the blocks that a message tells of.</summary>
        /// <returns>False when it cannot be right.</returns>
        public bool Prepare(int fileSize, int blockCount, int blockNo)
        {
            if (fileSize is <= 0 or > LargestFile || blockCount < 1 || blockCount > fileSize)
            {
                return false;
            }
            m_dlblocks ??= new bool[blockCount];
            return (uint)blockNo < m_dlblocks.Length;
        }

        public bool Has(int blockNo) => m_dlblocks![blockNo];

        /// <summary>Bytes that would lie outside are left out; the sum of the file tells.</summary>
        public void Store(int blockNo, int fileSize, long at, ReadOnlySpan<byte> block)
        {
            m_data ??= GC.AllocateUninitializedArray<byte>(fileSize);
            if (at >= 0 && at <= m_data.Length - block.Length)
            {
                block.CopyTo(m_data.AsSpan((int)at));
            }
            m_dlblocks![blockNo] = true;
            if (at == _summed)
            {
                _sum.AppendData(block); // so that no frame has to go through the whole file
                _summed += block.Length;
            }
        }

        /// <summary>The whole file.</summary>
        /// <returns>Null when it is not what the server said.</returns>
        public byte[]? Take()
        {
            byte[] data = m_data!;
            byte[] hash = _summed == data.Length ? _sum.GetHashAndReset() : Util.makeHash(data);
            Forget();
            return Id.m_hash.AsSpan().SequenceEqual(hash) ? data : null;
        }

        /// <summary>Begins anew.</summary>
        public void Forget()
        {
            (m_data, m_dlblocks, m_requested) = (null, null, false);
            if (_summed > 0)
            {
                _summed = 0;
                _sum.TryGetHashAndReset(stackalloc byte[16], out _);
            }
        }
    }

    /// <summary>One block that the server was asked for, or will be.</summary>
    private sealed record SendServerRequestQueue(string Id, int BlockNo, int BlockSize, int FileSize)
    {
        /// <summary>The file counts as one in the progress, because nobody knew its size.</summary>
        public bool m_addCompleteNumWhenCompleted { get; set; }

        public int BlockCount => Blocks(FileSize, BlockSize);

        /// <summary>Bytes that are expected.</summary>
        public int RequestSize => BlockNo == BlockCount - 1 ? FileSize - BlockSize * BlockNo : BlockSize;
    }

    /// <summary>A block that was saved on the device before.</summary>
    private sealed record ResumePartsInfo(string Id, int FileSize, int BlockSize, int BlockCount, int BlockNo, byte[] Hash, byte[] Data);
}
