namespace yxMobile;

/// <summary>Tells what a ray has hit from the tags of the scene.</summary>
internal static class SceneTags
{
    public const string Player = EngineUtil.Tag.player, Character = EngineUtil.Tag.character, TargetCircle = EngineUtil.Tag.targetCircle;
    public const string Map = EngineUtil.Tag.map, VideoBoard = "VideoBoard";

    /// <returns>The whole thing of which the collider is a part: its tag says what it is.</returns>
    public static Node GroupOf(Collider collider)
    {
        Node node = collider.Node;
        while (node.Parent is { Tag: not EngineUtil.Tag.categoryRoot } parent)
        {
            node = parent;
        }
        return node;
    }

    /// <returns>False, with ids of 0, when the object stands for no character.</returns>
    public static bool FindCharacter(Node? node, out int groupId, out int characterId)
    {
        (groupId, characterId) = (0, 0);
        if (!node.Live())
        {
            return false;
        }
        if (node.Get<ModelBehaviour>()?.GetParam<CharacterParam>() is { } param)
        {
            (groupId, characterId) = (param.groupID, param.characterID);
            return true;
        }
        if (node.Get<ORVCharacterInfo>() is { } info)
        {
            (groupId, characterId) = (info.m_characterGroupId, info.m_characterId);
            return true;
        }
        return false;
    }

    /// <returns>All that lies under a pixel, nearest first.</returns>
    public static Hit[] HitsAt(Vector2 screenPos, uint mask)
    {
        Hit[] hits = Casts.RayAll(MainCameraUtil.ScreenToPointRayFromMainCamera(screenPos.X, screenPos.Y), mask: mask);
        Array.Sort(hits, compareRaycastHitDistance);
        return hits;
    }

    /// <summary>Where to look again, above and beside the finger, when a tap has missed all characters.</summary>
    public static Vector2[] ProbeOffsets(int ofs = 20) => [new(0, ofs), new(ofs, ofs), new(-ofs, ofs)];

    private static int compareRaycastHitDistance(Hit l, Hit r) => l.Distance.CompareTo(r.Distance);
}
