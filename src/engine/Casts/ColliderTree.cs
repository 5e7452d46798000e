/*
 * Keeps a balanced binary tree of boxes in one array, so that a cast looks only at colliders near
 * its path. Visit first lets Refresh work off Old: each collider there is placed anew and its leaf
 * is kept, moved by Unlink and Link, or dropped. Then it walks down from the root and shows the
 * search what it may meet. Mend, Lift and Measure keep boxes and heights right after each change.
 * Branches refer to each other by index, as the array can be replaced when it grows.
 */
namespace Engine;

/// <summary>All colliders that are on, sorted into boxes. Boxes are wider than what they hold, so small moves change nothing. Main thread.</summary>
/// <remarks>Nodes report their moves to <see cref="Old"/>. While nothing moves, a cast pays nothing for the thousands that stand still.</remarks>
internal static class ColliderTree
{
    /// <summary>The share of its size by which a box is wider than its collider.</summary>
    private const float Margin = 0.25f;

    private static Branch[] s_branches = new Branch[64];
    /// <summary>
    /// Slots handed out so far, free ones included; those from here on are untouched.
    /// </summary>
    private static int s_used;
    /// <summary>
    /// Head of the chain of released slots, -1 when there is none.
    /// </summary>
    private static int s_free = -1;
    private static int s_root = -1;

    /// <summary>Colliders that have moved, changed or come since the last question.</summary>
    public static List<Collider> Old { get; } = [];

    public static void Remove(Collider collider)
    {
        // Else the next Refresh would place a removed collider and link it again.
        if (collider.IsOld)
        {
            collider.IsOld = false;
            Old.Remove(collider);
        }
        if (collider.Leaf >= 0)
        {
            Unlink(collider.Leaf);
            Release(collider.Leaf);
            collider.Leaf = -1;
        }
    }

    /// <summary>Shows the search each collider whose box it may meet.</summary>
    /// <param name="reach">Half the size of what flies along.</param>
    public static void Visit<T>(Vector3 origin, Vector3 direction, Vector3 reach, ref T search) where T : struct, IColliderSearch
    {
        Refresh();
        if (s_root < 0)
        {
            return;
        }
        var slabs = new Slabs(origin, direction);
        // Each step down leaves one sibling waiting, so the stack holds at most the tree's height
        // plus one. Balancing in Mend keeps that small.
        Span<int> stack = stackalloc int[128];
        int waiting = 0;
        stack[waiting++] = s_root;
        while (waiting > 0)
        {
            ref readonly Branch branch = ref s_branches[stack[--waiting]];
            // Widening the box by reach lets the ball be treated as a point. Max is read each time
            // because a search may lower it after a hit, which cuts off farther branches.
            if (slabs.Enter(branch.Min - reach, branch.Max + reach, search.Max) == float.PositiveInfinity)
            {
                continue;
            }
            if (branch.Collider is { } collider)
            {
                Bounds exact = collider.WorldBounds;
                // The leaf's box is wider than the collider, so the exact bounds can still spare
                // the costlier test.
                if (slabs.Enter(exact.Min - reach, exact.Max + reach, search.Max) < float.PositiveInfinity)
                {
                    search.Look(collider);
                }
                continue;
            }
            stack[waiting++] = branch.Left;
            stack[waiting++] = branch.Right;
        }
    }

    private static void Refresh()
    {
        if (Old.Count == 0)
        {
            return;
        }
        foreach (Collider collider in Old)
        {
            collider.IsOld = false;
            collider.Place();
            Bounds exact = collider.WorldBounds;
            if (collider.Leaf >= 0)
            {
                ref readonly Branch leaf = ref s_branches[collider.Leaf];
                // The leaf stays while it still encloses the collider and is not far too large.
                // Fresh, it has 2.25 times the exact surface; beyond 8 times, as after strong
                // shrinking, it is made anew.
                if (Vector3.Min(leaf.Min, exact.Min) == leaf.Min && Vector3.Max(leaf.Max, exact.Max) == leaf.Max
                    && leaf.Surface <= 8 * Surface(exact.Min, exact.Max))
                {
                    continue;
                }
                // Only the links go; the slot stays the collider's and is filled again below.
                Unlink(collider.Leaf);
            }
            // The negation catches NaN as well as infinite sizes, either of which would spoil the
            // boxes up to the root.
            if (!(exact.Size.LengthSquared() < float.PositiveInfinity) || exact.IsEmpty)
            {
                if (collider.Leaf >= 0)
                {
                    Release(collider.Leaf);
                    collider.Leaf = -1;
                }
                continue; // a mesh without triangles, or a place that is no number
            }
            if (collider.Leaf < 0)
            {
                collider.Leaf = Take();
            }
            // Fetched only after Take, which may replace the array, and not used after Link, which
            // may do so too.
            ref Branch at = ref s_branches[collider.Leaf];
            // A collider 2 wide gets 0.5 on each side and can move that far before its leaf has
            // to.
            Vector3 margin = exact.Size * Margin;
            at = new() { Min = exact.Min - margin, Max = exact.Max + margin, Collider = collider };
            Link(collider.Leaf);
        }
        Old.Clear();
    }

    /// <summary>Puts a leaf beside the branch where the boxes grow the least.</summary>
    private static void Link(int leaf)
    {
        if (s_root < 0)
        {
            s_root = leaf;
            s_branches[leaf].Parent = -1;
            return;
        }
        Vector3 min = s_branches[leaf].Min, max = s_branches[leaf].Max;
        int beside = s_root;
        while (s_branches[beside].Collider is null)
        {
            ref readonly Branch b = ref s_branches[beside];
            float joined = Surface(Vector3.Min(b.Min, min), Vector3.Max(b.Max, max));
            // Compares the cost of a new parent here with that of going down, where this box grows
            // anyway and the child's growth is added. It stops once here is cheaper than both
            // ways.
            float here = 2 * joined, passed = 2 * (joined - b.Surface);
            float left = passed + Growth(b.Left, min, max), right = passed + Growth(b.Right, min, max);
            if (here < left && here < right)
            {
                break;
            }
            beside = left < right ? b.Left : b.Right;
        }
        int parent = Take(), above = s_branches[beside].Parent;
        s_branches[parent] = new() { Parent = above, Left = beside, Right = leaf };
        s_branches[beside].Parent = s_branches[leaf].Parent = parent;
        Replace(above, beside, parent);
        // The new parent has no box or height yet; this works them out, then those of all above
        // it.
        Mend(parent);
    }

    private static float Growth(int branch, Vector3 min, Vector3 max)
    {
        ref readonly Branch b = ref s_branches[branch];
        float joined = Surface(Vector3.Min(b.Min, min), Vector3.Max(b.Max, max));
        // Beside a leaf a whole new branch of the joined size would arise; an inner branch only
        // grows.
        return b.Collider is null ? joined - b.Surface : joined;
    }

    private static void Unlink(int leaf)
    {
        int parent = s_branches[leaf].Parent;
        if (parent < 0)
        {
            s_root = -1;
            return;
        }
        int other = s_branches[parent].Left == leaf ? s_branches[parent].Right : s_branches[parent].Left;
        int above = s_branches[parent].Parent;
        // The sibling moves up into the parent's place, since a branch must have two children. The
        // leaf's own slot is left to the caller.
        s_branches[other].Parent = above;
        Replace(above, parent, other);
        Release(parent);
        Mend(above);
    }

    /// <summary>
    /// Changes only the link downwards; callers set the Parent of next themselves.
    /// </summary>
    private static void Replace(int parent, int old, int next)
    {
        if (parent < 0)
        {
            s_root = next;
        }
        else if (s_branches[parent].Left == old)
        {
            s_branches[parent].Left = next;
        }
        else
        {
            s_branches[parent].Right = next;
        }
    }

    /// <summary>Boxes and heights from here up to the root, turning where one side has grown too deep.</summary>
    private static void Mend(int at)
    {
        for (; at >= 0; at = s_branches[at].Parent)
        {
            // Heights 3 and 1 give a lean of 2, so the left child is lifted. A difference of 1 is
            // allowed.
            int lean = s_branches[s_branches[at].Left].Height - s_branches[s_branches[at].Right].Height;
            if (lean is > 1 or < -1)
            {
                at = Lift(at, lean > 0 ? s_branches[at].Left : s_branches[at].Right);
            }
            Measure(at);
        }
    }

    /// <summary>Puts a child above its parent; the deeper grandchild stays with it.</summary>
    private static int Lift(int parent, int child)
    {
        // The lifted child is at least 2 high, so it is no leaf and has both children.
        int left = s_branches[child].Left, right = s_branches[child].Right;
        (int deep, int shallow) = s_branches[left].Height > s_branches[right].Height ? (left, right) : (right, left);
        int above = s_branches[parent].Parent;
        Replace(parent, child, shallow);
        s_branches[shallow].Parent = parent;
        (s_branches[child].Left, s_branches[child].Right, s_branches[child].Parent) = (parent, deep, above);
        s_branches[parent].Parent = child;
        Replace(above, parent, child);
        // The parent now lies below the child and must be measured first; Mend measures the child
        // next.
        Measure(parent);
        return child;
    }

    /// <summary>
    /// Relies on both children being right already, hence the way from the bottom up.
    /// </summary>
    private static void Measure(int at)
    {
        ref Branch b = ref s_branches[at];
        ref readonly Branch left = ref s_branches[b.Left], right = ref s_branches[b.Right];
        (b.Min, b.Max, b.Height) = (Vector3.Min(left.Min, right.Min), Vector3.Max(left.Max, right.Max), 1 + Math.Max(left.Height, right.Height));
    }

    /// <summary>
    /// A reused slot still holds its chain link in Parent, so callers must overwrite the whole
    /// branch.
    /// </summary>
    private static int Take()
    {
        if (s_free >= 0)
        {
            int free = s_free;
            s_free = s_branches[free].Parent;
            return free;
        }
        if (s_used == s_branches.Length)
        {
            Array.Resize(ref s_branches, s_used * 2);
        }
        return s_used++;
    }

    private static void Release(int branch)
    {
        // Clearing the slot also lets go of the collider, which the array would otherwise keep
        // alive.
        s_branches[branch] = new() { Parent = s_free };
        s_free = branch;
    }

    private static float Surface(Vector3 min, Vector3 max)
    {
        Vector3 s = max - min;
        // Half the true surface, enough for comparing: sides 1, 2 and 3 give 11.
        return s.X * s.Y + s.Y * s.Z + s.Z * s.X;
    }

    /// <summary>A leaf has a collider, any other branch has two children. Free ones are chained by Parent.</summary>
    private struct Branch
    {
        public Vector3 Min, Max;
        /// <summary>
        /// Parent is -1 at the root; Height is 0 for a leaf.
        /// </summary>
        public int Parent, Left, Right, Height;
        public Collider? Collider;

        public readonly float Surface => ColliderTree.Surface(Min, Max);
    }
}
