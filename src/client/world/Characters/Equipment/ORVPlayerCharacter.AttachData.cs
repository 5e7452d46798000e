namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    /// <summary>The point of a body at which a slot's item hangs. Nested, because world objects have a record of the same name.</summary>
    public sealed class AttachData(int attachId = 0, string boneName = "")
    {
        public int m_attachId = attachId;
        private string m_boneName = boneName;
        private Matrix m_matrix = new();

        /// <param name="rot">Degrees about x, y and z.</param>
        public bool create(int attachId, string boneName, Vector3D pos, Vector3D rot, Vector3D scale)
        {
            m_attachId = attachId;
            m_boneName = boneName;
            m_matrix = new();
            m_matrix.setOrderedRotation(rot.getX(), rot.getY(), rot.getZ(), 0);
            m_matrix.scale(scale.getX(), scale.getY(), scale.getZ());
            m_matrix.getPos().copyFrom(pos);
            return true;
        }

        public Matrix getMatrix() => m_matrix;

        public int getAttachId() => m_attachId;

        public string getBoneName() => m_boneName;
    }
}
