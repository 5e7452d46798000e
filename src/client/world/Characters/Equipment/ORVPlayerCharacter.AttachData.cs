namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    /// <summary>The point of a body at which a slot's item hangs. Nested, because world objects have a record of the same name.</summary>
    public sealed class AttachData(string boneName = "")
    {
        private string m_boneName = boneName;
        private Matrix m_matrix = new();

        /// <param name="rot">Degrees about x, y and z.</param>
        [Spare]
        public bool create(string boneName, Vector3D pos, Vector3D rot, Vector3D scale)
        {
            m_boneName = boneName;
            m_matrix = new();
            m_matrix.setOrderedRotation(rot.getX(), rot.getY(), rot.getZ(), 0);
            m_matrix.scale(scale.getX(), scale.getY(), scale.getZ());
            m_matrix.getPos().copyFrom(pos);
            return true;
        }

        public Matrix getMatrix() => m_matrix;

        public string getBoneName() => m_boneName;
    }
}
