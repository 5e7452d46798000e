/*
 * Checks that work handed over by other threads waits for the main thread's next frame and keeps
 * its order, and that each dispatcher exists once, outlives a scene and is made anew after it was
 * destroyed.
 */
using System.Collections;
using Engine;
using tbx;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class DispatcherTests : IDisposable
{
    public void Dispose() => Scene.Clear();

    [Fact]
    public void Work_of_other_threads_starts_on_the_main_thread_in_its_order()
    {
        TbxMainThreadDispatcher dispatcher = TbxMainThreadDispatcher.Instance;
        List<string> done = [];
        var worker = new Thread(() =>
        {
            dispatcher.Enqueue(() => done.Add($"1 {dispatcher.isMainThread}"));
            dispatcher.EnqueueAuto(() =>
            {
                done.Add("2");
                dispatcher.Enqueue(() => done.Add("3"));
            });
            dispatcher.Enqueue(Steps());
        });
        worker.Start();
        worker.Join();
        Assert.Empty(done);
        FrameLoop.Run(0.02);
        // "3" was queued while "2" ran, so it comes after the steps queued before, but still in
        // the same frame. "b" waits for the next one because of the yield.
        Assert.Equal(["1 True", "2", "a", "3"], done);
        FrameLoop.Run(0.02);
        // On the main thread EnqueueAuto runs the work at once, without a frame.
        dispatcher.EnqueueAuto(() => done.Add("now"));
        Assert.Equal(["b", "now"], done[4..]);

        IEnumerator Steps()
        {
            done.Add("a");
            yield return null;
            done.Add("b");
        }
    }

    [Fact]
    public void There_is_one_of_each_and_it_outlives_scenes()
    {
        OrvMainThreadDispatcher first = OrvMainThreadDispatcher.Instance;
        var second = new Node("second");
        second.Add<OrvMainThreadDispatcher>();
        Scene.Clear(keep: true);
        Assert.Same(first, OrvMainThreadDispatcher.Instance);
        Assert.False(second.Live());
        Scene.DestroyNow(first.Node);
        Assert.NotSame(first, OrvMainThreadDispatcher.Instance);
    }
}
