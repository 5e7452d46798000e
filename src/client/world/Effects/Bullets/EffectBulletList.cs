/*
 * Makes bullets by copying a loaded template for each kind and setting its ends, size, line and
 * colour. InitBulletList has to run first, because without templates AddEffectBullet returns
 * false. The copies are children of this node, and RemoveEffectBullet searches them there when a
 * character's bullets must end. The colours are static, so all lists share one table.
 */
namespace gameMainParts;

/// <summary>Makes the bullets that fly between characters, as its children. A bullet's id is its kind times 100 plus the key of its colour.</summary>
public sealed class EffectBulletList : Component
{
    private const int ColoursPerType = 100;
    private const int FliesBack = 1;

    private static Dictionary<int, Colour> ms_colorMap = [];

    private readonly Dictionary<BaseType, Node?> m_templateBulletMap = [];

    public enum BaseType
    {
        TYPE_NONE, TYPE_RANDOM, TYPE_SPARKLES1, TYPE_SPARKLES2, TYPE_SOAPBUBBLE, TYPE_FAIRYDUST, TYPE_SOUL
    }

    public enum ColorType
    {
        COLOR_NONE, COLOR_RED, COLOR_GREEN, COLOR_BLUE, COLOR_YELLOW, COLOR_CYAN, COLOR_PURPLE, COLOR_ORANGE, COLOR_WHITE
    }

    /// <summary>The server's colours replace all before them.</summary>
    public static void SetColorMap(Dictionary<int, Colour> colorMap) => ms_colorMap = colorMap;

    public void InitBulletList()
    {
        m_templateBulletMap[BaseType.TYPE_SPARKLES1] = Load("Sparkles1");
        m_templateBulletMap[BaseType.TYPE_SPARKLES2] = Load("Sparkles2");
        m_templateBulletMap[BaseType.TYPE_SOAPBUBBLE] = Load("SoapBubble");
        m_templateBulletMap[BaseType.TYPE_FAIRYDUST] = Load("FairyDust");
        m_templateBulletMap[BaseType.TYPE_SOUL] = Load("Soul");
        // Colours that were set before this call stay; the built-in ones, keyed by their place in
        // the table, only fill an empty map.
        if (ms_colorMap.Count == 0)
        {
            ms_colorMap = Tones.Effects.Numbered.Index().ToDictionary();
        }

        static Node? Load(string name) => ZQResources.Load<Node>($"effect/Bullet/{name}");
    }

    /// <param name="showBulletList">It draws a line behind it.</param>
    /// <returns>False for an unknown kind.</returns>
    public bool AddEffectBullet(int effectId, float effectScale, int effectCtrlFlags, BulletEnd fire, BulletEnd target, bool showBulletList)
    {
        // Id 403 is kind 4, TYPE_SOAPBUBBLE, with colour key 3. An unknown key falls back to the
        // first built-in colour.
        var type = (BaseType)(effectId / ColoursPerType);
        Colour colour = ms_colorMap.GetValueOrDefault(effectId % ColoursPerType, Tones.Effects.Numbered[0]);
        if (type == BaseType.TYPE_RANDOM)
        {
            // The upper bound of Next is excluded, so chance picks kinds 2 to 5 and colours 1 to
            // 7, never TYPE_SOUL or COLOR_WHITE. The colour comes from the built-in table,
            // whatever the server has sent.
            type = (BaseType)System.Random.Shared.Next((int)BaseType.TYPE_SPARKLES1, (int)BaseType.TYPE_SOUL);
            colour = Tones.Effects.Numbered[System.Random.Shared.Next((int)ColorType.COLOR_RED, (int)ColorType.COLOR_WHITE)];
        }
        // A kind without an entry and a template that did not load both end here as null.
        if (m_templateBulletMap.GetValueOrDefault(type)?.Copy(Node).Get<EffectBullet>() is not { } bullet)
        {
            return false;
        }
        bool back = (effectCtrlFlags & FliesBack) != 0;
        bullet.SetStartObj(back ? target : fire);
        bullet.SetGoalObj(back ? fire : target);
        // The size follows the height of the one who fires, even when the bullet flies back: scale
        // 1.5 at height 60 multiplies by 90.
        bullet.SetParticleScale(effectScale * fire.Height);
        // A shot at oneself has no way to draw, so it loses its line even when one was asked for.
        if (!showBulletList || (fire.GroupId, fire.Id) == (target.GroupId, target.Id))
        {
            bullet.DisableLineTrail();
        }
        // The bullet hands this colour to its particles in Started, so it must be set before that
        // runs.
        bullet.SetParicleColor(colour);
        return true;
    }

    /// <summary>Ends the bullets from and to a character.</summary>
    public void RemoveEffectBullet(int groupId, int id)
    {
        foreach (Node child in Node.Children)
        {
            // DestroyStart gives -1 for a bullet that is already fading, which is then left to its
            // running end. One without a line gives 0 and goes without delay.
            if (child.Get<EffectBullet>() is { } bullet && bullet.IsReferenceCharacter(groupId, id) && bullet.DestroyStart() is >= 0 and var seconds)
            {
                Scene.Destroy(child, seconds);
            }
        }
    }
}
