namespace gameMainParts;

/// <summary>Shows over the player's character by how much it was healed.</summary>
public sealed class CPlayerHealEffect : IRecvMessageObserver
{
    public const int HEALTYPE_NATURAL = 0, HEALTYPE_SKILL = 1;

    private const int MessageSize = 5;

    public void registerRecvMessage(RecvMessage rm) =>
        rm.addRecvProcMap(Wire.ProtocolIds.SV_HEALING_EFFECTS_NOTIFY, this, GameDataSet.GAMEMODE.MAIN, "CPlaterHealEffect");

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        if (protocolType != Wire.ProtocolIds.SV_HEALING_EFFECTS_NOTIFY || binAdp.leftSize() < MessageSize)
        {
            return;
        }
        int amount = binAdp.readInt32();
        int type = binAdp.readInt8() == HEALTYPE_NATURAL ? CNumberEffect.NUMBER_EFFECT_TYPE_NONE : CNumberEffect.NUMBER_EFFECT_TYPE_HEAL_SKILL;

        // Not the true distance, but the figure by which all of the player's own numbers are placed.
        float cameraDistance = (Game.m_myPos.m_value + DrawObjectManager.Mirrored(Game.m_myCamera.m_cameraPos.m_value)).Length();
        FloatingNumbers.createEffect(
            CNumberEffect.DRAW_TYPE_3D_MY_POS, GameDataSet.OBJECT_GROUP_MYSELF, Game.m_myCharacterId, x: 0, y: 0,
            type, type2: 0, amount, signe: amount != 0, NumberEffect.FontColor.GREEN, vec3D: null, heightType: 0, cameraDistance);
    }
}
