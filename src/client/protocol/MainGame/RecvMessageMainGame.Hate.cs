/*
 * Takes the list of enemies that hate the player's character and keeps the link lines in step with
 * it. TakeHate reads the whole list through ReadHate, compares its keys with the list held so far,
 * lets AddLine draw lines for newcomers and removes those of enemies that are gone. The new list
 * is stored last, since the comparison needs the old one.
 */
namespace yxMobile;

/// <summary>Who hates the player's character. Lines lead from them to it.</summary>
public sealed partial class RecvMessageMainGame
{
    private void TakeHate(GameDataSet game, BinaryAdapter body)
    {
        // Without a readable list the old one and its lines stay as they are.
        if (body.ReadList(body.readInt16(), ReadHate) is not { } enemies)
        {
            return;
        }
        Dictionary<long, GameDataSet.CMyHateList> before = game.m_myHateList, now = [];
        foreach (GameDataSet.CMyHateList enemy in enemies)
        {
            // An enemy told twice is kept once, with its last entry.
            now[GameDataSet.HateKey(enemy.m_grpType, enemy.m_characterId)] = enemy;
        }
        bool isMore = false;
        foreach ((long key, GameDataSet.CMyHateList enemy) in now)
        {
            if (!before.ContainsKey(key))
            {
                AddLine(game, enemy);
                isMore = true;
            }
        }
        foreach (long key in before.Keys)
        {
            if (!now.ContainsKey(key))
            {
                // The key carries the group in its upper 32 bits and the id in its lower ones: 2 *
                // 2^32 + 5 splits into group 2 and id 5.
                game.m_linkLine?.remove((int)(key >> 32), unchecked((int)key));
            }
        }
        game.setMyHateList(now, isMore);
    }

    private static GameDataSet.CMyHateList ReadHate(BinaryAdapter body)
    {
        int id = body.readInt32();
        int group = body.readInt8();
        string name = body.readString8S();
        int level = body.readInt16();
        int flag = body.readInt8();
        float x = body.readInt32();
        float y = body.readInt32();
        float z = body.readInt32();
        int strong = body.readInt8();
        string reserved = body.readString8S();
        // Where the test hits ground, its height replaces the told one.
        y = DrawObjectManager.testHitGround(x, y, z, out float ground, true, false) ? ground : y;
        return new(id, group, name, level, flag, new(x, y, z), strong, reserved);
    }

    private void AddLine(GameDataSet game, GameDataSet.CMyHateList enemy)
    {
        // An enemy without an object here gets its line from the position told in the list.
        if (Objects.getObject(enemy.m_grpType, enemy.m_characterId) is not null)
        {
            game.m_linkLine?.add(enemy.m_grpType, enemy.m_characterId, GameDataSet.OBJECT_GROUP_PC, game.m_myCharacterId);
        }
        else
        {
            game.m_linkLine?.add(enemy.m_grpType, enemy.m_characterId, enemy.m_position, GameDataSet.OBJECT_GROUP_PC, game.m_myCharacterId);
        }
    }
}
