/*
 * Holds the running routines and moves them on. Start runs the first step within the call and
 * lists the routine if it is not done by then; Continue gives each listed one its turn and
 * afterwards drops those that are done.
 */
using System.Collections;

namespace Engine;

internal static class Routines
{
    private static readonly List<Routine> s_running = [];

    public static Routine Start(Behaviour owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        // The caller still gets a routine, one that is already done.
        if (!owner.Live() || !owner.Node.ActiveInScene)
        {
            Log.Warning($"{owner} is not active, so its routine does not start.");
            routine.Stop();
            return routine;
        }
        try
        {
            routine.Advance();
        }
        catch (Exception e)
        {
            routine.Stop();
            Log.Exception($"{owner}, routine {steps}", e);
        }
        if (!routine.IsDone)
        {
            s_running.Add(routine);
        }
        return routine;
    }

    public static void StopAll(Behaviour owner)
    {
        // Stopped routines stay in the list until Continue clears it. Removing them here could
        // shorten the list under its loop, which counts up to a fixed number.
        foreach (Routine routine in s_running)
        {
            if (routine.Owner == owner)
            {
                routine.Stop();
            }
        }
    }

    /// <param name="moment">The moment that only some routines wait for, or null for the ordinary step.</param>
    public static void Continue(Wait.Kind? moment = null)
    {
        int count = s_running.Count; // those started meanwhile have had their first step
        for (int i = 0; i < count; i++)
        {
            s_running[i].Continue(moment);
        }
        s_running.RemoveAll(static r => r.IsDone);
    }
}
