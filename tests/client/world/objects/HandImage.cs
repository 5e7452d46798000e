using System.Text;
using Wire;
using yxMobile;

namespace ClientTests;

/// <summary>An image of the world that a test writes itself, without the constants that client and server share.</summary>
public sealed class HandImage
{
    public const int Sequence = 12;

    private readonly int _version, _ownSize, _slotSize;
    private readonly byte[] _bytes;
    private byte[] _sent = [];
    private int _count;

    public HandImage(int version = 9, int slots = 8)
    {
        _version = version;
        (_ownSize, _slotSize) = version switch { 6 => (244, 1772), 7 => (295, 2819), 8 => (1756, 2844), _ => (2228, 3848) };
        _bytes = new byte[_ownSize + 44 + 20 + slots * _slotSize];
        Own.Put(0, 4, _ownSize).Put(_ownSize, 4, 44, Sequence).Put(_ownSize + 44, 4, 20, slots * _slotSize, _slotSize, slots);
    }

    public Block Own => new(_bytes, 0);

    public Block Slot(int index) => new(_bytes, _ownSize + 64 + index * _slotSize);

    public Block Add(int group, int id)
    {
        int groupSize = _version <= 7 ? 1 : 2;
        Own.Put(_ownSize + 60, 4, _count + 1);
        return Slot(_count).Put(0, 4, Sequence).Put(4, 2, _count++).Put(6, groupSize, group).Put(6 + groupSize, 4, id);
    }

    /// <summary>A living character that stands there and can walk and jump. Version 9.</summary>
    public Block Add(int group, int id, int x, int z) =>
        Add(group, id).Put(12, 4, group == 16 ? 1000 : 50000).HitPoints(100).Put(263, 2, 100).Put(3332, 2, 100, 100).At(x, z);

    public void SendTo(DrawObjectManager objects) => Send(objects, to => CodedImage.Write(to, _bytes, dataId: 1, wide: true, frame: 1));

    public void SendChangesTo(DrawObjectManager objects, int frame) =>
        Send(objects, to => CodedImage.WriteChanges(to, _sent, _bytes, dataId: 1, wide: true, frame));

    private void Send(DrawObjectManager objects, Action<ByteWriter> code)
    {
        var message = new ByteWriter();
        code(message);
        _sent = [.. _bytes];
        Action<byte[], int> take = _version switch
        {
            6 => objects.renewStageObjectTransBufFromByte6,
            7 => objects.renewStageObjectTransBufFromByte7,
            8 => objects.renewStageObjectTransBufFromByte8,
            _ => objects.renewStageObjectTransBufFromByte9,
        };
        take(message.Written.ToArray(), message.Written.Length);
    }

    /// <summary>A part of the image. The named fields are those of a record of version 9.</summary>
    public readonly struct Block(byte[] bytes, int start)
    {
        public Block From(int offset) => new(bytes, start + offset);

        /// <summary>Numbers of one size, one after the other.</summary>
        public Block Put(int offset, int size, params int[] values)
        {
            for (int i = 0; i < size * values.Length; i++)
            {
                bytes[start + offset + i] = (byte)(values[i / size] >> (8 * (size - 1 - i % size)));
            }
            return this;
        }

        public Block Text(int offset, string text) => Put(offset, 2, Encoding.UTF8.GetBytes(text, bytes.AsSpan(start + offset + 2)));

        public Block At(int x, int z) => Put(251, 4, x, 0, z).WalksTo(x, z);

        public Block WalksTo(int x, int z) => Put(2489, 4, x, 0, z);

        public Block HitPoints(int hp) => Put(1713, 4, hp);

        public Block Condition(int bits) => Put(247, 2, bits).Put(1860, 2, bits >> 16);

        public Block Flags(int flags, int flags2 = 0) => Put(1750, 4, flags).Put(3178, 4, flags2);
    }
}
