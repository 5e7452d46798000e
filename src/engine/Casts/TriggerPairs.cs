/*
 * Keeps, for each pair of listening behaviour and trigger, the colliders that were inside at the
 * last comparison, and reports the differences. Changed maintains the list of listeners; Compare
 * runs in the Effects stage, adds pairs for newly found triggers, then searches each pair again
 * and calls TriggerLeave before TriggerEnter. Callbacks may turn behaviours on or off, which
 * alters s_listeners but not s_inside, so the walk over the pairs stays valid. The search buffer
 * and the emptied lists are shared and reused between frames.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// Tells behaviours which colliders enter and leave the triggers on their node. Only triggers whose node has such a behaviour cost anything.
/// </summary>
internal static class TriggerPairs
{
    /// <summary>
    /// Answers by type, so that the reflection in Changed runs once for each type of behaviour.
    /// </summary>
    private static readonly Dictionary<Type, bool> s_listens = [];
    private static readonly List<Behaviour> s_listeners = [];
    private static readonly List<Collider> s_triggers = [];
    private static readonly Dictionary<(Behaviour, Collider), List<Collider>> s_inside = [];
    private static readonly List<(Behaviour, Collider)> s_gone = [];
    private static readonly Stack<List<Collider>> s_spare = [];
    private static Collider[] s_found = new Collider[64];

    static TriggerPairs() => FrameLoop.On(FrameStage.Effects, Compare);

    /// <summary>A behaviour was turned on or off.</summary>
    public static void Changed(Behaviour behaviour)
    {
        if (!s_listens.TryGetValue(behaviour.GetType(), out bool listens))
        {
            s_listens[behaviour.GetType()] = listens = Overrides(nameof(Behaviour.TriggerEnter)) || Overrides(nameof(Behaviour.TriggerLeave));
        }
        if (!listens)
        {
            return;
        }
        if (behaviour.IsOn)
        {
            s_listeners.Add(behaviour);
        }
        else
        {
            s_listeners.Remove(behaviour);
        }

        // A method that a subclass overrides reports that subclass as its declaring type; an
        // inherited one still reports Behaviour.
        bool Overrides(string step) => behaviour.GetType()
            .GetMethod(step, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(Collider)])!.DeclaringType != typeof(Behaviour);
    }

    private static void Compare()
    {
        // Pairs may outlive their listeners by one comparison, since those still have to be
        // emptied and removed.
        if (s_listeners.Count == 0 && s_inside.Count == 0)
        {
            return;
        }
        // Stepping from the smaller of i and the count keeps the index valid if the list shrinks:
        // at i = 4 with 2 left, the next is 1.
        for (int i = s_listeners.Count - 1; i >= 0; i = Math.Min(i, s_listeners.Count) - 1)
        {
            Behaviour listener = s_listeners[i];
            s_triggers.Clear();
            listener.Node.Collect(s_triggers);
            foreach (Collider trigger in s_triggers)
            {
                if (trigger.Trigger && trigger.IsOn && !s_inside.ContainsKey((listener, trigger)))
                {
                    s_inside.Add((listener, trigger), s_spare.TryPop(out List<Collider>? spare) ? spare : []);
                }
            }
        }
        foreach (((Behaviour listener, Collider trigger) pair, List<Collider> inside) in s_inside)
        {
            if (!Compare(pair.listener, pair.trigger, inside))
            {
                // Removal waits until the walk is over, so the dictionary is not changed while it
                // is enumerated.
                s_gone.Add(pair);
            }
        }
        foreach ((Behaviour, Collider) pair in s_gone)
        {
            s_inside.Remove(pair, out List<Collider>? inside);
            // The list is empty here: a pair is dropped only after a comparison with a count of 0,
            // which removes every entry.
            s_spare.Push(inside!);
        }
        s_gone.Clear();
    }

    /// <returns>False when nobody listens or nothing can be inside any more.</returns>
    private static bool Compare(Behaviour listener, Collider trigger, List<Collider> inside)
    {
        bool on = trigger.Trigger && trigger.IsOn && listener.IsOn;
        // A count of 0 for a pair that is off makes everything inside leave.
        int count = on ? Find(trigger) : 0;
        // Taken after Find, which may have put a larger array in s_found.
        ReadOnlySpan<Collider> now = s_found.AsSpan(0, count);
        for (int i = inside.Count - 1; i >= 0; i--)
        {
            Collider other = inside[i];
            if (now.IndexOf(other) < 0)
            {
                // Removed before the call and even without one, so a destroyed collider does not
                // linger in the list. Walking backwards keeps the remaining indices right.
                inside.RemoveAt(i);
                if (other.Live() && listener.Live())
                {
                    Guard.Run((listener, other), nameof(Behaviour.TriggerLeave), static pair => pair.listener.TriggerLeave(pair.other));
                }
            }
        }
        for (int i = 0; i < count; i++)
        {
            Collider other = s_found[i];
            // IsOn is asked here because a callback earlier in this comparison may have turned the
            // collider off.
            if (other.IsOn && !inside.Contains(other))
            {
                inside.Add(other);
                Guard.Run((listener, other), nameof(Behaviour.TriggerEnter), static pair => pair.listener.TriggerEnter(pair.other));
            }
        }
        // The static buffer would otherwise keep these colliders from being collected.
        Array.Clear(s_found, 0, count);
        return on;
    }

    private static int Find(Collider trigger)
    {
        while (true)
        {
            var search = new TriggerSearch(trigger, s_found);
            Bounds bounds = trigger.Bounds;
            ColliderTree.Visit(bounds.Centre, Vector3.Zero, bounds.Extents, ref search);
            // A full buffer may have cut the search short, so even exactly 64 hits in 64 places
            // lead to another search with 128.
            if (search.Found < s_found.Length)
            {
                return search.Found;
            }
            s_found = new Collider[s_found.Length * 2];
        }
    }

    private struct TriggerSearch(Collider trigger, Collider[] into) : IColliderSearch
    {
        public int Found;

        public readonly float Max => 0;

        public void Look(Collider collider)
        {
            // The mask has one bit for each layer: layer 3 passes with mask 8, as 8 >> 3 & 1 is 1.
            // Colliders on the trigger's own node are left out, and the exact shape test comes
            // last.
            if (Found < into.Length && collider.Node != trigger.Node && (trigger.Mask >> collider.Node.Layer & 1) != 0 && trigger.Touches(collider))
            {
                into[Found++] = collider;
            }
        }
    }
}
