/*
 * Computes the skinning matrices of one frame by walking the skeleton from its root, then moves
 * each corner of the facets that hang on bones by the weighted sum of its bones' matrices. Facets
 * without bones stay as they are.
 */
namespace ContentBuilder.Models.Files;

/// <summary>Bends a shape as a motion does: for things that stand still and for pictures.</summary>
public static class Posing
{
    public static Shape Posed(this Shape shape, ModelNode skeleton, Motion motion, int frame)
    {
        var bones = new Dictionary<string, Matrix4x4>();
        Walk(skeleton, Matrix4x4.Identity, Matrix4x4.Identity);
        return shape.Each(face => face.Bones is not { } bones_ ? face : face with
        {
            Corners = [.. face.Corners.Select((p, i) => bones_[i].Aggregate(Vector3.Zero, (sum, b) => sum + Vector3.Transform(p, bones[b.Bone]) * b.Weight))],
        });

        void Walk(ModelNode node, Matrix4x4 parent, Matrix4x4 parentRest)
        {
            MotionTrack? track = motion.Tracks.GetValueOrDefault(node.Name);
            // Row vectors make the leftmost factor act first: scale, turn, shift, then the parent.
            Matrix4x4 rest = Matrix4x4.CreateFromQuaternion(node.Rotation) * Matrix4x4.CreateTranslation(node.Position) * parentRest;
            Matrix4x4 here = Matrix4x4.CreateScale(track?.Scales?[frame]
                ?? Vector3.One) * Matrix4x4.CreateFromQuaternion(track?.Rotations?[frame] ?? node.Rotation)
                * Matrix4x4.CreateTranslation(track?.Positions?[frame] ?? node.Position) * parent;
            // Takes a corner from its place at rest into the bone's space, from where "here"
            // carries it to the posed place.
            Matrix4x4.Invert(rest, out Matrix4x4 toBone);
            bones[node.Name] = toBone * here;
            node.Children.ForEach(c => Walk(c, here, rest));
        }
    }
}
