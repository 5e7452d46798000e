/*
 * Checks the ring buffer at its edges: full, empty, too few bytes, and data that wraps around the
 * end. Small rings show the exact results, a long random run compares each step with a plain
 * queue, and the last test mixes messages that fill the ring with short ones.
 */
using RMQ;
using Xunit;

namespace ClientTests;

public sealed class RingTests
{
    private readonly RingBuff _ring = new();

    [Fact]
    public void A_write_that_does_not_fit_stores_nothing()
    {
        _ring.init(4);
        // A length of zero or less succeeds and stores nothing, as the sizes below show.
        Assert.True(_ring.write([], 0) && _ring.write([1], -1));
        Assert.False(_ring.write(new byte[5], 5));
        Assert.Equal((0, 4, 4), (_ring.stackSize(), _ring.freeSize(), _ring.size()));
        Assert.True(_ring.writeInt32(-7));
        Assert.False(_ring.writeByte(1));
        Assert.Equal(0, _ring.freeSize());
        Assert.True(_ring.cleanup());
        Assert.Equal(0, _ring.stackSize());
    }

    [Fact]
    public void Too_few_bytes_stay_where_they_are()
    {
        _ring.init(4);
        // A number that lacks bytes comes back as 0xFFFFFF whatever its width, while Skip and read
        // give 0.
        Assert.Equal((0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0, 0),
            (_ring.readInt32(), _ring.readInt16(), _ring.readUByte(), _ring.Skip(1), _ring.read(new byte[1], 1)));
        _ring.write([1, 2, 3], 3);
        Assert.Equal((0xFFFFFF, 3), (_ring.readInt32(), _ring.stackSize()));
        byte[] all = new byte[9];
        // The tuple is evaluated from left to right: the first read leaves the 3 bytes in place,
        // the second takes them. Asking for 9 gives what is there.
        Assert.Equal((3, 3, 3, 0), (_ring.read_noClear(all, 9), _ring.stackSize(), _ring.read(all, 9), _ring.stackSize()));
        Assert.Equal([1, 2, 3, 0], all[..4]);
    }

    /// <summary>Against a plain queue, so that every number crosses the end of the ring at every place.</summary>
    [Fact]
    public void What_goes_in_comes_out_in_order()
    {
        var random = new Random(1);
        var queue = new Queue<byte>();
        var other = new RingBuff();
        // With 23 places and pieces of 0 to 11 bytes, the start of a number keeps shifting against
        // the end of the ring.
        _ring.init(23);
        other.init(23);
        for (int i = 0; i < 20000; i++)
        {
            byte[] bytes = new byte[random.Next(12)];
            random.NextBytes(bytes);
            if (_ring.write(bytes, bytes.Length))
            {
                Array.ForEach(bytes, queue.Enqueue);
            }
            else
            {
                // A write may be refused just when the bytes exceed the free space.
                Assert.True(bytes.Length > 23 - queue.Count);
            }
            // Where a guard fails or 4 is drawn, nothing is read, so the ring can fill up.
            switch (random.Next(5))
            {
                case 0 when queue.Count >= 4:
                    Assert.Equal((queue.Dequeue() << 24) | (queue.Dequeue() << 16) | (queue.Dequeue() << 8) | queue.Dequeue(), _ring.readInt32());
                    break;
                case 1 when queue.Count >= 2:
                    Assert.Equal((queue.Dequeue() << 8) | queue.Dequeue(), _ring.readInt16());
                    break;
                case 2 when queue.Count >= 1:
                    Assert.Equal(queue.Dequeue(), _ring.readUByte());
                    break;
                case 3:
                    int n = random.Next(12);
                    // Moves all n bytes or none. The other ring is emptied right after, so it has
                    // room for the next move, and after a refusal the comparison is between two
                    // empty runs.
                    Assert.Equal(n <= queue.Count, _ring.moveTo(other, n));
                    byte[] moved = new byte[23];
                    int count = other.read(moved, 23);
                    Assert.Equal(Enumerable.Range(0, count).Select(_ => queue.Dequeue()), moved[..count]);
                    break;
            }
            Assert.Equal(queue.Count, _ring.stackSize());
        }
    }

    [Fact]
    public void After_a_long_message_it_takes_short_and_long_ones_as_before()
    {
        _ring.init(1 << 20);
        byte[] bytes = new byte[1 << 20], read = new byte[1 << 20];
        new Random(3).NextBytes(bytes);
        for (int i = 0; i < 200; i++)
        {
            // Rounds 0 and 100 fill the ring to its last byte; the others use 71 to 269 bytes.
            int length = i % 100 == 0 ? bytes.Length : 70 + i;
            Assert.True(_ring.write(bytes, length) && _ring.read(read, length) == length);
            Assert.True(read.AsSpan(0, length).SequenceEqual(bytes.AsSpan(0, length)));
        }
    }
}
