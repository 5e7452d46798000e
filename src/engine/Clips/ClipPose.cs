/*
 * Mixes the poses of several clips into one and writes it to the nodes. Place gives each node a
 * fixed index, which bindings store and which is shared by the node and mix arrays. Add then sums
 * weighted values at those indices for each playing clip, and Apply divides out the weights, sets
 * the nodes and clears the sums for the next round.
 */
namespace Engine;

/// <summary>The bones of one player, and the pose that its clips are mixing for them.</summary>
internal sealed class ClipPose
{
    private readonly Dictionary<Node, int> _places = [];
    private Node[] _nodes = new Node[64];
    private Mix<Quaternion>[] _turns = new Mix<Quaternion>[64];
    private Mix<Vector3>[] _moves = new Mix<Vector3>[64], _scales = new Mix<Vector3>[64];
    private int _count;

    public Node NodeAt(int place) => _nodes[place];

    /// <summary>The place of a node, which is added if it is new.</summary>
    public int Place(Node node)
    {
        if (_places.TryGetValue(node, out int place))
        {
            return place;
        }
        // All four arrays grow together, because one place indexes each of them.
        if (_count == _nodes.Length)
        {
            Array.Resize(ref _nodes, _count * 2);
            Array.Resize(ref _turns, _count * 2);
            Array.Resize(ref _moves, _count * 2);
            Array.Resize(ref _scales, _count * 2);
        }
        _nodes[_count] = node;
        _places.Add(node, _count);
        return _count++;
    }

    public void Add(Motion motion, ClipBinding binding, float time, float weight)
    {
        motion.Find(time, ref binding.Hint, out float share);
        // With a share of 0 the same pose is read twice, so the last pose never asks for one
        // beyond the end.
        int now = binding.Hint, next = share > 0 ? now + 1 : now;
        ReadOnlySpan<Quaternion> fromTurns = motion.Turns.At(now), toTurns = motion.Turns.At(next);
        int[] places = binding.Turns;
        Mix<Quaternion>[] turns = _turns;
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i] >= 0)
            {
                ref Mix<Quaternion> mix = ref turns[places[i]];
                // Neighbours lie on the same side, so a straight way between them is short.
                Quaternion turn = fromTurns[i] + (toTurns[i] - fromTurns[i]) * share;
                // A quaternion and its negative are the same rotation. Adding the one on the side
                // of the sum keeps the two from cancelling out.
                mix.Value = mix.Weight == 0 ? turn * weight : mix.Value + turn * (Quaternion.Dot(mix.Value, turn) < 0 ? -weight : weight);
                mix.Weight += weight;
            }
        }
        Add(motion.Moves.At(now), motion.Moves.At(next), binding.Moves, _moves);
        Add(motion.Scales.At(now), motion.Scales.At(next), binding.Scales, _scales);

        void Add(ReadOnlySpan<Vector3> from, ReadOnlySpan<Vector3> to, int[] places, Mix<Vector3>[] into)
        {
            for (int i = 0; i < places.Length; i++)
            {
                if (places[i] >= 0)
                {
                    ref Mix<Vector3> mix = ref into[places[i]];
                    mix.Value += Vector3.Lerp(from[i], to[i], share) * weight;
                    mix.Weight += weight;
                }
            }
        }
    }

    /// <summary>Writes the mixed pose to the nodes and begins a new one. What no clip moves stays as it is.</summary>
    public void Apply()
    {
        for (int i = 0; i < _count; i++)
        {
            ref Mix<Quaternion> turn = ref _turns[i];
            ref Mix<Vector3> move = ref _moves[i], scale = ref _scales[i];
            // No clip has touched this node since the last Apply, so its sums are already zero.
            if (turn.Weight + move.Weight + scale.Weight == 0)
            {
                continue;
            }
            Node node = _nodes[i];
            // Weights need not add up to 1: moves of 2 at weight 1 and 5 at weight 0.5 sum to 4.5,
            // and 4.5 / 1.5 is 3. For turns, normalising removes the scale, so their weight only
            // tells whether there is one.
            node.SetLocalPose(
                move.Weight > 0 ? move.Value / move.Weight : node.LocalPosition,
                turn.Weight > 0 ? Quaternion.Normalize(turn.Value) : node.LocalRotation,
                scale.Weight > 0 ? scale.Value / scale.Weight : node.LocalScale);
            turn = default;
            move = scale = default;
        }
    }

    private struct Mix<T>
    {
        public T Value;
        public float Weight;
    }
}
