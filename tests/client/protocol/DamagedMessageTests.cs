/*
 * Throws damaged bodies at the handlers of RecvMessage and gathers what goes wrong, so that one
 * run reports the faults of many kinds together. A Recorder first collects real messages while a
 * Playthrough enters the world. Damaged then derives bodies from these samples and from made-up
 * ones, Throw hands over one at a time, and after the last body of a kind one frame is run. Note
 * collects log lines in _lines, Blame turns them into entries of _faults, and the test fails at
 * the end if there are any.
 */
using System.Buffers.Binary;
using System.Collections;
using System.Reflection;
using Engine;
using mainMode;
using observer;
using Scenes.Play;
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>
/// Damaged bytes at every kind of message that the client listens to, with the client in the world. A new handler is covered by itself.
/// The seeds are fixed: what fails, fails again. DAMAGE=100 throws a hundred times as many random messages.
/// </summary>
public sealed class DamagedMessageTests
{
    /// <summary>Bytes. Room for a dialog or a model; a count that was believed costs far more.</summary>
    private const long MostGarbage = 2 << 20;
    private const int MadeUpLength = 48, MostPlaces = 64;

    /// <summary>
    /// Without a number in DAMAGE the factor is 1. It multiplies the random rounds and also the
    /// places at which a long message is cut.
    /// </summary>
    private static readonly int s_rounds = int.TryParse(Environment.GetEnvironmentVariable("DAMAGE"), out int factor) ? factor : 1;

    private readonly List<(LogLevel Level, string Text)> _lines = [];
    /// <summary>
    /// One entry for each pair of message id and kind of fault, so a handler that fails on hundreds
    /// of bodies is reported once.
    /// </summary>
    private readonly Dictionary<(int Id, string Kind), string> _faults = [];
    /// <summary>
    /// Log.Written is static and may bring lines from other threads; Note compares with this id to
    /// drop them.
    /// </summary>
    private readonly int _thread = Environment.CurrentManagedThreadId;

    [Fact]
    public void A_damaged_message_costs_at_most_a_line_in_the_log()
    {
        var recorder = new Recorder();
        using Playthrough play = new(beforeEntry: recorder.Start);
        // From here on damaged bodies arrive, and a long one would otherwise replace a real
        // sample.
        recorder.IsOn = false;
        RecvMessage receiver = Receiver;
        // ListenedIds reads the private field m_recvProcMap by reflection, so renaming that field
        // breaks this test only at run time. The sorted copy gives a fixed order and is not
        // disturbed if a handler changes the map.
        int[] ids = [.. ListenedIds(receiver).Order()];
        Dictionary<int, byte[]> samples = recorder.Samples;
        // Without samples the test would still pass on made-up bodies alone and prove far less.
        Assert.NotEmpty(samples);
        StandInForOtherModes();
        Log.Written += Note;
        try
        {
            foreach (int id in ids)
            {
                foreach (byte[] body in Damaged(id, samples.GetValueOrDefault(id), play.Game.m_myCharacterId))
                {
                    Throw(play.Game, receiver, id, body);
                }
                // Some damage shows only when the world next runs on the state that the bodies
                // left behind. Find gives a default tuple with a null Text if no line matches,
                // which Blame takes as no fault.
                _lines.Clear();
                InWorld(play.Game, () => play.Run(), runsWorld: true);
                Blame(id, "the next frame", _lines.Find(static line => line.Level == LogLevel.Error).Text, []);
            }
        }
        finally
        {
            // The event is static and would otherwise keep calling this object after the test.
            Log.Written -= Note;
        }
        Assert.True(_faults.Count == 0, string.Join("\n", _faults.Values));
    }

    /// <summary>
    /// Yields bodies lazily: cuts and overwritten numbers for each whole message, then noise. In
    /// Plausible the last byte of each four is 1 to 3 and the others are zero seven times in eight,
    /// so most big-endian integers read from it are small.
    /// </summary>
    private static IEnumerable<byte[]> Damaged(int id, byte[]? sample, int ownId)
    {
        var random = new Random(id);

        // Small numbers pass most checks, so such a message leads deep into its reader.
        byte[] Plausible(int length) => [.. Enumerable.Range(0, length).Select(i => (byte)(random.Next(i % 4 == 3 ? 1 : 8) == 0 ? random.Next(1, 4) : 0))];

        foreach (byte[] whole in sample is null ? [Plausible(MadeUpLength)] : (byte[][])[Plausible(MadeUpLength), sample])
        {
            // Keeps the places within MostPlaces times the factor. With factor 1, 48 bytes give
            // stride 1 and 48 places; 640 bytes give stride 11 and 59 places.
            int stride = 1 + whole.Length / (MostPlaces * s_rounds);
            for (int at = 0; at < whole.Length; at += stride)
            {
                // Ends before the byte at this place, so the first body is empty and the undamaged
                // message is never thrown.
                yield return whole[..at];
                if (at + sizeof(int) <= whole.Length)
                {
                    yield return With(whole, at, int.MaxValue);
                    // A negative count, or one of 5,000,000, which passes the memory limit of
                    // 2,097,152 bytes even at one byte for each element.
                    yield return With(whole, at, at % 8 == 0 ? -1 : 5_000_000);
                }
            }
        }
        for (int round = 0; round < 8 * s_rounds; round++)
        {
            byte[] noise = new byte[random.Next(200)];
            random.NextBytes(noise);
            yield return noise;
            // Puts the player's own id at offset 0, 4 or 8, where a handler may look for whom the
            // message concerns.
            yield return With(Plausible(200), 4 * random.Next(3), ownId);
        }
    }

    /// <summary>
    /// Works on a copy, because the same body is damaged again at the next place. Four bytes must
    /// remain from the offset on, or the write throws.
    /// </summary>
    private static byte[] With(byte[] body, int at, int value)
    {
        byte[] changed = [.. body];
        BinaryPrimitives.WriteInt32BigEndian(changed.AsSpan(at), value);
        return changed;
    }

    private static void StandInForOtherModes()
    {
        foreach (string key in new[] { INSTANCEID.GAMEMODE_OTHER, INSTANCEID.GAMEMODE_ZONELOGIN, INSTANCEID.GAMEMODE_ZONEINITIALIZE })
        {
            InstanceManager.getInstance().setInstance(new GameBench.NotingMode(), key);
        }
    }

    /// <summary>A message may lead out of the world. The world does not hear of that, and the next message finds it as it was.</summary>
    private static void InWorld(GameDataSet game, Action step, bool runsWorld)
    {
        // The world is set aside while the step runs, so a change of mode in the step does not
        // reach it; the last statement puts it back together with its mode.
        IMainMode? world = game.iMainMode;
        game.iMainMode = null;
        if (runsWorld)
        {
            MainGame.proceed();
            MainGame.draw();
        }
        step();
        (game.iMainMode, game.iMainModeStarted, game.m_nowGameMode) = (world, true, GameDataSet.GAMEMODE.MAIN);
    }

    /// <summary>
    /// Does not catch: an exception that leaves Receive ends the test, while one that was logged
    /// becomes a fault. A single line without an exception is allowed.
    /// </summary>
    private void Throw(GameDataSet game, RecvMessage receiver, int id, byte[] body)
    {
        _lines.Clear();
        long before = GC.GetAllocatedBytesForCurrentThread();
        InWorld(game, () => receiver.Receive(id, body), runsWorld: false);
        // Taken before the lines are searched, so the test's own strings do not count.
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        // Nothing that this body left in the queue may be blamed on the next one.
        receiver.clearRecvQueueData();
        Blame(id, "exception", _lines.Find(static line => line.Text.Contains("Exception")).Text, body);
        Blame(id, "lines", _lines.Count > 1 ? string.Join(" | ", _lines.Take(3).Select(static line => line.Text)) : null, body);
        Blame(id, "memory", garbage > MostGarbage ? $"{garbage} bytes" : null, body);
    }

    private void Blame(int id, string kind, string? fault, byte[] body)
    {
        if (fault is not null)
        {
            // TryAdd keeps the first fault of a pair. The text is cut to 500 characters and the
            // body to 48 bytes to keep the report readable.
            _faults.TryAdd((id, kind),
                $"0x{id:x}, {kind}: {fault[..Math.Min(fault.Length, 500)]} <- {Convert.ToHexString(body.AsSpan(0, Math.Min(body.Length, 48)))}");
        }
    }

    private void Note(LogLevel level, string text)
    {
        if (level >= LogLevel.Warning && Environment.CurrentManagedThreadId == _thread && !text.Contains("Not built yet"))
        {
            _lines.Add((level, text));
        }
    }

    /// <summary>Every kind of message that somebody takes.</summary>
    private static List<int> ListenedIds(RecvMessage receiver) =>
        [.. ((IDictionary)typeof(RecvMessage).GetField("m_recvProcMap", BindingFlags.Instance | BindingFlags.NonPublic)!
            .GetValue(receiver)!).Keys.Cast<int>()];

    /// <summary>Keeps the longest message of each kind that the local server sends on the way into the world.</summary>
    private sealed class Recorder : IRecvMessageObserver
    {
        public Dictionary<int, byte[]> Samples { get; } = [];

        public bool IsOn { get; set; } = true;

        /// <summary>
        /// Adds itself only to ids that already have a handler, so those must be registered before,
        /// and the set of tested kinds does not grow. ListenedIds returns a copy, which allows
        /// changing the map inside the loop.
        /// </summary>
        public void Start()
        {
            RecvMessage receiver = Receiver;
            ListenedIds(receiver).ForEach(id => receiver.addRecvProcMap(id, this, GameDataSet.GAMEMODE.NONE, nameof(Recorder)));
        }

        public void recvMessage(int protocolType, BinaryAdapter binAdp)
        {
            // Only a longer message replaces a sample. Empty ones are never kept, so such a kind
            // is tested with made-up bodies only.
            if (IsOn && binAdp.m_size > (Samples.GetValueOrDefault(protocolType)?.Length ?? 0))
            {
                // The range copies the used part of the buffer, so later use of the buffer cannot
                // change the sample.
                Samples[protocolType] = binAdp.getBuff()[..binAdp.m_size];
            }
        }
    }
}
