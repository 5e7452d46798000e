/*
 * Checks that recycle rewinds the pool without dropping its vectors, so the next alloc refills the
 * first one while the second keeps its old x of 1.
 */
using Xunit;
using zq3d;

namespace ClientTests;

public sealed class PoolTests
{
    [Fact]
    public void A_new_frame_gets_the_same_objects_in_the_same_order()
    {
        var pool = new PoolVector3D();
        Vector3D first = pool.alloc(1, 2, 3), second = pool.alloc(first);
        Assert.Equal((1f, 2), (second.getX(), pool.m_list.Count));
        pool.recycle();
        Assert.Same(first, pool.alloc(4, 5, 6));
        Assert.Equal((4f, 1f, 2), (first.getX(), second.getX(), pool.m_list.Count));
    }
}
