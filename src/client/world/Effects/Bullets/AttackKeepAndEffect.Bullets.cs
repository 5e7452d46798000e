/*
 * Handles two messages: a shot from one character at another, and the table of colours for
 * bullets. A shot is read to its end before anything shows; only then come the checks, and after
 * them bullet, balloon, icon and sound. BulletEndAt turns group and id into the ends between which
 * EffectBulletList lets the bullet fly. The colour table goes to that list too, for the bullets
 * made afterwards.
 */
namespace gameMainParts;

/// <summary>One character fires at another: a bullet, a balloon with the action's name, a sound.</summary>
public sealed partial class AttackKeepAndEffect
{
    private const int OwnBulletHeight = 25;

    /// <summary>Bytes: the places of both characters, and a reserved field.</summary>
    private const int UnusedFireFields = 12;

    private EffectBulletList? m_effectBulletList;

    private void recvFireEffectsNotify(BinaryAdapter body)
    {
        var type = (CommonEffectType)body.readInt16();
        int balloonEffectType = body.readInt16();
        int bulletId = body.readInt32();
        // Sent in hundredths: 150 becomes 1.5.
        float bulletScale = body.readInt16() / 100f;
        int soundId = body.readInt32();
        int controlFlags = body.readInt32();
        int userGroup = body.readInt32();
        int userId = body.readInt32();
        int targetGroup = body.readInt32();
        int targetId = body.readInt32();
        body.skipData(UnusedFireFields);
        body.skipString8();
        string targetName = body.readString8S();
        string actionName = body.readString8S();
        bool showsBalloon = body.readInt8() == 1;
        bool showsInList = body.readInt8() == 1;
        // The last field is optional. A body that ends before it gives 0, for which ShowIcon does
        // nothing.
        int targetIcon = body.leftSize() > 0 ? body.readInt16() : 0;

        bool iFire = IsMe(userGroup, userId);
        bool concernsMe = iFire || IsMe(targetGroup, targetId);
        if (!IsWhole(body, "a shot") || (concernsMe && Game.isGMMovieMode()))
        {
            return;
        }
        // A shot whose effect is not to show loses bullet, balloon and sound, but the icon still
        // appears.
        if (!isShowEffect(type, userGroup, userId, targetGroup, targetId))
        {
            ShowIcon();
            return;
        }
        // Both ends are needed from here on. If either character is unknown or the list is gone,
        // the icon is left out too.
        if (BulletEndAt(userGroup, userId) is not { } user || BulletEndAt(targetGroup, targetId) is not { } target || !m_effectBulletList.Live())
        {
            return;
        }
        // Id 0 means no bullet; balloon, icon and sound may still follow.
        if (bulletId != 0)
        {
            m_effectBulletList.AddEffectBullet(bulletId, bulletScale, controlFlags, user, target, showsInList);
        }
        if (showsBalloon && actionName.Length > 0)
        {
            getCharacterNameBB(userGroup, userId)?.StartActionBalloon(actionName, Texts.HUD_ACTION_TARGET, targetName, typeFrom: true, balloonEffectType);
        }
        ShowIcon();
        if (soundId > 0)
        {
            Sounds.Play3DSEForSkill(soundId, iFire ? null : user.Obj, iFire ? MyBlowPriority : OthersBlowPriority);
        }

        void ShowIcon()
        {
            if (targetIcon > 0 && concernsMe)
            {
                CMainUI.addTargetEffect(targetGroup, targetId, targetIcon);
            }
        }
    }

    /// <summary>
    /// The player's own end has a fixed height and may lack a body, in which case its position
    /// counts. Others need a model, or the result is null. Their height is scaled in percent: a hit
    /// height of 120 at scale 50 gives 60.
    /// </summary>
    private BulletEnd? BulletEndAt(int group, int id) =>
        IsMe(group, id) ? new(group, id, Game.m_myCharacter?.getEngineObject(), OwnBulletHeight, Game.m_myPos.m_value.Mirrored())
        : Objects.getObject(group, id) is { m_sprite: { } model } dobj
            ? new(group, id, model.getEngineObject(), dobj.getHitEffectHeight() * dobj.getModelScale() / 100f, dobj.m_nowPos.m_value.Mirrored())
        : null;

    private void recvFireEffectColorTableNotify(BinaryAdapter body)
    {
        Dictionary<int, Colour> colours = [];
        // The check for a cut body ends the loop early when the count promises more entries than
        // came. A key that comes twice keeps its last colour.
        for (int left = body.readInt16(); left > 0 && !body.IsCut; left--)
        {
            int key = body.readInt16();
            int abgr = body.readInt32();
            // The lowest byte goes first: 0x80FF4020 is passed on as 0x20, 0x40, 0xFF, 0x80.
            colours[key] = Colour.FromBytes((byte)abgr, (byte)(abgr >> 8), (byte)(abgr >> 16), (byte)(abgr >> 24));
        }
        if (IsWhole(body, "the bullets' colours") && m_effectBulletList.Live())
        {
            EffectBulletList.SetColorMap(colours);
        }
    }
}
