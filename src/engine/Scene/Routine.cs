/*
 * Runs an iterator piece by piece, with a stack for iterators that yield other iterators. Advance
 * runs the top one up to its next yield and notes what was yielded. Routines calls Advance once at
 * the start, then Continue at each moment, which checks the owner and whether the wait is over
 * before it advances again.
 */
using System.Collections;

namespace Engine;

/// <summary>A routine that runs across frames. See <see cref="Behaviour.Run"/>.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _steps = new();
    /// <summary>
    /// Tells a node that was switched off and on again between two looks: it is active, but its
    /// count went from, say, 3 to 4, so the routine ends.
    /// </summary>
    private readonly int _wakeCount;
    private object? _waitsFor;
    private double _until;
    private long _since;
    private bool _isAdvancing;

    internal Routine(Behaviour owner, IEnumerator steps)
    {
        Owner = owner;
        _wakeCount = owner.Node.WakeCount;
        _steps.Push(steps);
    }

    public bool IsDone { get; private set; }

    internal Behaviour Owner { get; }

    /// <summary>Ends it where it is. What its steps hold with <c>using</c> is disposed of.</summary>
    public void Stop()
    {
        IsDone = true;
        // The stack gives the innermost step first. During an advance just IsDone is set, and
        // Advance calls Stop again once the step has returned.
        while (!_isAdvancing && _steps.TryPop(out IEnumerator? step)) // one that stops itself is still in use
        {
            try
            {
                (step as IDisposable)?.Dispose();
            }
            catch (Exception e)
            {
                Log.Exception($"{Owner}, end of routine {step}", e);
            }
        }
    }

    /// <summary>Goes on if what it waits for has come and this is the moment for it.</summary>
    internal void Continue(Wait.Kind? moment)
    {
        if (IsDone || !Owner.Live() || !Owner.Node.ActiveInScene || Owner.Node.WakeCount != _wakeCount)
        {
            Stop();
            return;
        }
        try
        {
            if (IsReady(moment))
            {
                Advance();
            }
        }
        catch (Exception e)
        {
            Log.Exception($"{Owner}, routine {_steps.Peek()}", e);
            Stop();
        }
    }

    internal void Advance()
    {
        _isAdvancing = true;
        try
        {
            Step();
        }
        finally
        {
            _isAdvancing = false;
        }
        // An exception skips this, so the callers stop the routine in their catch.
        if (IsDone)
        {
            Stop();
        }
    }

    private void Step()
    {
        _waitsFor = null;
        while (!IsDone)
        {
            IEnumerator top = _steps.Peek();
            if (!top.MoveNext())
            {
                (top as IDisposable)?.Dispose();
                _steps.Pop();
                if (_steps.Count == 0)
                {
                    IsDone = true;
                }
                continue;
            }
            // A yielded iterator starts in the same pass of the loop, without waiting a frame. The
            // outer one goes on when it has run out.
            if (top.Current is IEnumerator inner)
            {
                _steps.Push(inner);
                continue;
            }
            _waitsFor = top.Current;
            _since = FrameTime.Count;
            if (_waitsFor is Wait wait)
            {
                // A wait of 2 seconds begun at 10 is over at 12, on the clock of its kind.
                _until = wait.Length + (wait.What == Wait.Kind.RealTime ? FrameTime.RealNow : FrameTime.Now);
            }
            return;
        }
    }

    private bool IsReady(Wait.Kind? moment)
    {
        Wait? wait = _waitsFor as Wait;
        // Null for all but the two kinds tied to a moment, so the ordinary step, where moment is
        // null, passes those by, and their moments pass by the rest.
        Wait.Kind? own = wait?.What is Wait.Kind.EndOfFrame or Wait.Kind.FixedFrame ? wait.What : null;
        if (own != moment)
        {
            return false;
        }
        // A yielded null gets to the last arm: noted in frame 7, it is ready from frame 8.
        return wait?.What switch
        {
            Wait.Kind.GameTime => FrameTime.Now >= _until,
            Wait.Kind.RealTime => FrameTime.RealNow >= _until,
            Wait.Kind.Test => wait.Test!(),
            _ => _waitsFor is Routine other ? other.IsDone : FrameTime.Count > _since, // one started earlier in this frame waits too
        };
    }
}
