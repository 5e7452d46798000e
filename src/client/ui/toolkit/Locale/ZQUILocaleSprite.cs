/*
 * Only stores references: nothing here puts a picture on the sprite, and the first frame merely
 * switches the component off, since it has no work to repeat.
 */
namespace yxMobile;

/// <summary>Holds two pictures for a sprite: one for Japanese, one for all others. Whoever needs them asks.</summary>
[Spare]
public sealed class ZQUILocaleSprite : Behaviour
{
    public Sprite? m_target;
    public Atlas? m_masterAtlas;
    public string m_masterName = "";
    public Atlas? m_slaveAtlas;
    public string m_slaveName = "";

    /// <summary>
    /// A live target that was set beforehand wins; otherwise the node's own sprite is looked up and
    /// kept, so the search is repeated only while none is live.
    /// </summary>
    public Sprite? sprite => m_target.Live() ? m_target : m_target = Node.Get<Sprite>();

    public bool isMasterValid => m_masterAtlas.Live() && m_masterName.Length > 0;

    public bool isSlaveValid => m_slaveAtlas.Live() && m_slaveName.Length > 0;

    public Atlas? masterAtlas => m_masterAtlas;

    public Atlas? slaveAtlas => m_slaveAtlas;

    public Texture? masterTexture => m_masterAtlas?.Texture;

    public Texture? slaveTexture => m_slaveAtlas?.Texture;

    public string masterSpriteName => m_masterName;

    public string slaveSpriteName => m_slaveName;

    protected override void Frame() => Enabled = false;
}
