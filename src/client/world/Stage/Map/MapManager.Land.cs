/*
 * Places the models of a land's layout under one "LandObject" node of the map. Each layout entry
 * is matched to its object by resource id, then stands either in the world or on a pedestal's
 * node. Nothing is made when there is no land data or no object.
 */
namespace yxLibTest;

/// <summary>What a player has placed on a land of their own.</summary>
public sealed partial class MapManager
{
    private static void createLandObject(ZoneInNotifyDataSet? zind, Node mapTr)
    {
        if (zind is null || !zind.m_landObjectContainer.GetLandObjects().Any())
        {
            return;
        }
        Node parent = new("LandObject", mapTr) { Layer = mapTr.Layer };
        foreach (LandLayoutDataSet layout in zind.m_landLayoutList.layoutList)
        {
            // An entry whose object is unknown or has no download is skipped, its pedestal
            // included.
            if (zind.m_landObjectContainer.GetLandObject(layout.resourceId) is { downloadResource: not null } landObj)
            {
                createLandModel(zind, layout, landObj, parent);
            }
        }
    }

    private static void createLandModel(ZoneInNotifyDataSet zind, LandLayoutDataSet layout, LandObjectDataSet landObj, Node parent)
    {
        // The conditions run in order, and the third already creates the pedestal. If that lacks
        // the named node, it stays and the object is placed at the same world pose.
        if (layout.m_pedestalResourceId is { Length: > 0 } id
            && zind.m_landObjectContainer.GetLandObject(id) is { } stand
            && PlaceInWorld(layout.m_layoutId + "_pedestal", stand) is { } pedestal
            && pedestal.Child(layout.m_pedestalNodePath) is { } top)
        {
            createLandModelOne(layout.m_layoutId, landObj, top, Vector3.Zero, Quaternion.Identity, scale: 1, isWorld: false);
        }
        else
        {
            PlaceInWorld(layout.m_layoutId, landObj);
        }

        Node? PlaceInWorld(string layoutId, LandObjectDataSet thing) =>
            createLandModelOne(layoutId, thing, parent, layout.m_position, layout.m_rotation, layout.m_scale, isWorld: true);
    }

    /// <returns>Null when the thing has no model.</returns>
    private static Node? createLandModelOne(
        string layoutId, LandObjectDataSet landObj, Node parent, Vector3 position, Quaternion rotation, float scale, bool isWorld)
    {
        if (landObj.downloadResource?.assetBundle?.Load<Node>(landObj.m_resourceName + "_prefab")?.Copy(parent) is not { } model)
        {
            return null;
        }
        // The scale is local, so the map's or pedestal's scale multiplies it; position and
        // rotation are then overwritten in world space.
        model.SetLocalPose(Vector3.Zero, Quaternion.Identity, new(scale));
        if (isWorld)
        {
            model.Position = position;
            model.Rotation = rotation;
        }
        // The casts cut towards zero, so 12.9 becomes 12. On a pedestal the name ends in _0_0_0.
        model.Name = $"{landObj.m_resourceName}_{layoutId}_{(int)position.X}_{(int)position.Y}_{(int)position.Z}";
        return model;
    }
}
