using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>Reads the server's list of what new characters wear and carry.</summary>
public static class StartDressupList
{
    /// <returns>For each set the pieces of a man and those of a woman.</returns>
    public static Dictionary<int, EquipOne[][]> Read(byte[] data)
    {
        Dictionary<int, EquipOne[][]> sets = [];
        var body = new BinaryAdapter(data, 0, data.Length);
        Skip(body, numbers: 1);
        for (int left = body.readInt32(); left > 0 && body.leftSize() > 0; left--)
        {
            int id = body.readInt32();
            Skip(body, numbers: 1);
            List<EquipOne> man = [], woman = [];
            for (int pieces = body.readInt16(); pieces > 0 && body.leftSize() > 0; pieces--)
            {
                ReadPiece(body, man, woman);
            }
            Skip(body, numbers: 4);
            sets[id] = [[.. man], [.. woman]];
        }
        return sets;
    }

    private static void ReadPiece(BinaryAdapter body, List<EquipOne> man, List<EquipOne> woman)
    {
        Skip(body, numbers: 1);
        int attachId = body.readInt32();
        int equipPoint = ItemDataSet.convertEquipPoint(body.readInt32());
        int mansModel = body.readInt32();
        int womansModel = body.readInt32();
        int texId = body.readInt32();
        int weaponType = body.readInt32();
        int equipType = body.readInt32();
        Skip(body, numbers: 4);
        man.Add(new(equipPoint, attachId, mansModel, headFlag: 0, texId, weaponType, equipType, ugcResourceName: ""));
        woman.Add(new(equipPoint, attachId, womansModel, headFlag: 0, texId, weaponType, equipType, ugcResourceName: ""));
    }

    private static void Skip(BinaryAdapter body, int numbers)
    {
        for (int i = 0; i < numbers; i++)
        {
            body.readInt32();
        }
    }
}
