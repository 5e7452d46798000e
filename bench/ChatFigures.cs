/*
 * Fills the chat log of the sample game past its cache and then measures frames with and without a
 * new line, in time and in allocated bytes. FrameWithLine adds one line and runs Frame, which lets
 * the message window proceed before the engine's frame. The filling must come first, as the
 * figures are meant for a log that already drops old lines.
 */
using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>The chat panel with a full log. All of the processor's work, without drawing.</summary>
internal sealed class ChatFigures : Measurement
{
    private const int Frames = 100;

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Node screen = Sample.Open("ja");
        GameDataSet game = ChatSample.NewGame();
        ChatSample.OpenPanel(screen, game);
        int said = 0;
        for (int i = 0; i < 2 * CMessageWindow.LOGCACHE; i++)
        {
            FrameWithLine();
        }
        Tell("a frame in which a line arrives", Time(FrameWithLine), "ms");
        Tell("it allocates", Allocated(FrameWithLine) / 1024, "KB");
        Tell("a frame without news", Time(Frame), "ms");
        Tell("it allocates", Allocated(Frame), "bytes", "0");
        Scene.Clear();
        SharedState.Reset();

        void FrameWithLine()
        {
            // The text is built before LogId is set, so both carry the same number. It rises by
            // one with each line, which makes no two texts equal.
            game.addMessage(ChatSample.Line(CMessageWindow.MESSAGETYPE_NEAR, 2, "ガレス", $"いったん下がる！ heal in {++said} sec") with { LogId = said });
            Frame();
        }

        void Frame()
        {
            game.m_MessageUI.proceed(0, isOpenedExclusiveLayer: false);
            FrameLoop.Run(1 / 60.0);
        }
    }

    /// <returns>Bytes in one frame.</returns>
    private static double Allocated(Action frame)
    {
        // Averaged over the frames, so a single allocation of 800 bytes shows as 8. Only this
        // thread is counted.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            frame();
        }
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
    }
}
