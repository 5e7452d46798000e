/*
 * When the node has moved, Frame looks for the ambient volume around it, and a changed colour goes
 * to the owner's ModelColorControl.
 */
namespace yxMobile;

/// <summary>Tells its owner the colour of the ambient volume that this node has moved into.</summary>
[Spare]
public sealed class MapAmbientColorCheck : Behaviour
{
    /// <summary>
    /// Same is compared with squared distances, so 1e-10 means a step of 0.00001.
    /// </summary>
    private const float Radius = 20, Same = 1e-10f;

    public Node? m_owner;

    private Colour m_nowAmbient = Colour.White;
    private Collider? m_nowHitCol;
    private Vector3 m_nowPos;

    public void CheckMapAmbient(Node owner)
    {
        ModelBehaviour.CharaAmbient.TestSphereOBB(Node.Position, Radius, out Collider? volume, MapLayers.AmbientVolume);
        if (volume == m_nowHitCol)
        {
            return;
        }
        m_nowHitCol = volume;
        // Null here means that the node has just left a volume, so the zone's colour returns.
        Colour colour = volume is null ? ModelBehaviour.CharaAmbient.globalColor : new NameFields(volume.Name).Colour(3);
        // Neighbouring volumes may share a colour; then the owner is not told again.
        if (Vector4.DistanceSquared(colour.ToVector(), m_nowAmbient.ToVector()) >= Same)
        {
            m_nowAmbient = colour;
            owner.Get<ModelColorControl>()?.OnChangedAmbientColor(colour);
        }
    }

    protected override void Started()
    {
        // Replaces white, so that a first volume that is white still gets reported.
        m_nowAmbient = Colour.Clear;
        m_nowPos = -Vector3.One;
    }

    protected override void Frame()
    {
        if (m_owner.Live() && Vector3.DistanceSquared(Node.Position, m_nowPos) >= Same)
        {
            CheckMapAmbient(m_owner);
            m_nowPos = Node.Position;
        }
    }
}
