namespace gameMainParts;

/// <summary>The two tables of a zone's data: what each effect is made of, and which effects the client starts by itself.</summary>
public sealed partial class AttackKeepAndEffect
{
    public const int CL_EFFECT_TYPE_CAST_PLAYER = 0, CL_EFFECT_TYPE_CAST_MONSTER = 1, CL_EFFECT_TYPE_CHARGE_MAX = 2, CL_EFFECT_TYPE_COMBO_WAIT = 3;
    public const int CL_EFFECT_TYPE_CAST_PLAYER_ATTACK = 4, CL_EFFECT_TYPE_CAST_PLAYER_MAGIC = 5, CL_EFFECT_TYPE_CAST_PLAYER_ASSIST = 6;
    public const int CL_EFFECT_TYPE_CAST_BURST = 7, CL_EFFECT_TYPE_MAX = 8;
    public const int EFFECT_PARAM_SET_SIZE = 3;

    /// <summary>In rising order of their ids.</summary>
    private EffectParamSet[]? m_effectParamSetList;

    /// <summary>By client effect type.</summary>
    private int[]? m_effectIdList;

    /// <returns>False when the table is malformed; then there is none.</returns>
    public bool recvVEffectDataFromByte(byte[]? bytes, int dataSize, int ofs)
    {
        m_effectParamSetList = null;
        if (bytes is null)
        {
            return false;
        }
        var body = new BinaryAdapter(bytes, 0, bytes.Length, ofs);
        List<EffectParamSet> sets = [];
        for (int left = body.readInt32(); left > 0; left--)
        {
            int effectId = body.readInt32();
            int models = body.readUByte();
            if (effectId <= (sets.Count > 0 ? sets[^1].m_effectId : -1) || models > EFFECT_PARAM_SET_SIZE)
            {
                return false;
            }
            var set = new EffectParam[models];
            foreach (ref EffectParam entry in set.AsSpan())
            {
                body.skipInt32(); // a model number: the effect's id is used in its place
                entry = new(
                    m_modelNo: effectId,
                    m_textureNo: body.readInt32(),
                    m_animNo: body.readInt32(),
                    m_startTime: body.readInt32(),
                    m_loop: body.readUByte() != 0);
            }
            if (body.IsCut)
            {
                return false;
            }
            sets.Add(new(effectId, set));
        }
        m_effectParamSetList = sets.Count > 0 ? [.. sets] : null;
        return true;
    }

    public bool recvVEffectIdFromByte(byte[]? bytes, int dataSize, int ofs)
    {
        m_effectIdList = null;
        if (bytes is null)
        {
            return false;
        }
        var body = new BinaryAdapter(bytes, 0, bytes.Length, ofs);
        int count = body.readInt32();
        m_effectIdList = count > 0 ? body.ReadList(count, static list => list.readInt32()) : null;
        return count <= 0 || m_effectIdList is not null;
    }

    /// <returns>-1 when the zone has none for it.</returns>
    public int getVEffectIdFromType(int type) => m_effectIdList is { } ids && type >= 0 && type < ids.Length ? ids[type] : -1;

    /// <param name="timer">Milliseconds.</param>
    public bool overwriteStartEffect3D_CLType(int clEffectType, int characterGroupId, int characterId, int timer) =>
        getVEffectIdFromType(clEffectType) is >= 0 and var effectId && overwriteStartEffect3D(effectId, characterGroupId, characterId, timer);

    /// <returns>False when the zone has no such effect.</returns>
    public bool stopEffect3D_CLType(int clEffectType, int characterGroupId, int characterId)
    {
        int effectId = getVEffectIdFromType(clEffectType);
        if (effectId >= 0)
        {
            stopEffect3D(effectId, characterGroupId, characterId);
        }
        return effectId >= 0;
    }

    private EffectParamSet? FindDefinition(int effectId) =>
        m_effectParamSetList.AsSpan().BinarySearch(new WantedEffect(effectId)) is >= 0 and var index ? m_effectParamSetList![index] : null;

    /// <summary>One model of an effect.</summary>
    /// <param name="m_startTime">Milliseconds into its animation.</param>
    public readonly record struct EffectParam(int m_modelNo, int m_textureNo, int m_animNo, int m_startTime, bool m_loop);

    public sealed record EffectParamSet(int m_effectId, EffectParam[] m_set);

    private readonly struct WantedEffect(int effectId) : IComparable<EffectParamSet>
    {
        public int CompareTo(EffectParamSet? other) => effectId.CompareTo(other!.m_effectId);
    }
}
