using System.Diagnostics.CodeAnalysis;
using yxLibTest;

namespace yxMobile;

public sealed partial class ModelBehaviour
{
    /// <summary>What all characters share: the light of the zone and its volumes. There is one map at a time. Main thread.</summary>
    public sealed partial class CharaAmbient
    {
        private const float UsualShadowStrength = 0.3f;
        private const int MostOverlaps = 512;

        /// <summary>The interface and the figures in windows: no light of the map falls on them.</summary>
        private const uint UnlitLayers = 1 << 5 | 1 << 15 | 1 << 25 | 1 << 26 | 1 << 27 | 1 << 28;

        /// <summary>The map's boxes in the order of its nodes; null without a map.</summary>
        private static Collider[]? m_mapBox;

        private static Colour m_sGlobalColor = Colour.White; // characters are also shown where there is no map
        private static Vector3 m_sGlobalDLightRot;
        private static float m_sGlobalDLightStrength = UsualShadowStrength;
        private static LightSource? m_dlight;
        private static Collider[] ms_colliderWork = new Collider[8];
        private static int ms_colliderNum;

        /// <summary>The colour on characters outside all ambient volumes.</summary>
        public static Colour globalColor => m_sGlobalColor;

        /// <summary>Euler angles of the zone's sun.</summary>
        public static Vector3 dlightRot => m_sGlobalDLightRot;

        /// <summary>How dark the zone's shadows are, 0 to 1.</summary>
        public static float dlightStrength => m_sGlobalDLightStrength;

        /// <summary>The zone's sun, while there is one.</summary>
        public static LightSource? dlight => m_dlight.Live() ? m_dlight : null;

        public static void SetGlobalColor(Colour col) => m_sGlobalColor = col;

        /// <summary>Reads the map that is in the scene now, and gives its meshes their layers and colliders.</summary>
        public static void SetMapCollider()
        {
            m_mapBox = null;
            SetGlobalColor(LinkModel.defaultAmbientColor);
            m_sGlobalDLightStrength = UsualShadowStrength;
            m_sGlobalDLightRot = Vector3.Zero;
            m_dlight = null;
            if (Scene.FindTag("map") is not { } map)
            {
                return;
            }
            List<Collider> colliders = [];
            map.CollectBelow(colliders);
            m_mapBox = [.. colliders.Where(static collider => collider.Kind == ColliderKind.Box)];

            Node[] nodes = [.. MapManager.ActiveNodes(map)];
            SetGlobalColor(ColourOfMap(map, nodes));
            if (Array.Find(nodes, static node => node.Name.Contains("DLIGHT_")) is { } sun)
            {
                ReadSun(sun);
            }
            foreach (Node node in nodes)
            {
                node.Get<LightSource>()?.Mask &= ~UnlitLayers;
                SortIntoLayer(node);
            }
        }

        /// <summary>The box of a layer that a ball touches; of several, the first in the map.</summary>
        public static bool TestSphereOBB(Vector3 center, float radius, [NotNullWhen(true)] out Collider? col, int layer)
        {
            col = null;
            if (m_mapBox is null)
            {
                return false;
            }
            ms_colliderNum = Casts.Overlap(center, radius, ms_colliderWork, 1u << layer);
            for (int i = 0; ms_colliderNum > 0 && col is null && i < m_mapBox.Length; i++)
            {
                Collider box = m_mapBox[i];
                col = box.Live() && box.Node.Layer == layer && TestSphereOBB_sub(box, ms_colliderWork.AsSpan(0, ms_colliderNum)) ? box : null;
            }
            ClearCollderWork();
            return col is not null;
        }

        private static bool TestSphereOBB_sub(Collider box, ReadOnlySpan<Collider> cols)
        {
            foreach (Collider touched in cols)
            {
                if (touched.Node == box.Node)
                {
                    return true;
                }
            }
            return false;
        }

        private static void ClearCollderWork()
        {
            Array.Clear(ms_colliderWork, 0, ms_colliderNum);
            if (ms_colliderNum == ms_colliderWork.Length && ms_colliderNum < MostOverlaps)
            {
                ms_colliderWork = new Collider[ms_colliderNum * 2];
            }
            ms_colliderNum = 0;
        }

        private static Colour ColourOfMap(Node map, Node[] nodes)
        {
            if (map.Get<MapBehaviour>() is { charaAmbientColor.A: not 0 } settings)
            {
                return settings.charaAmbientColor;
            }
            Node? marker = Array.Find(nodes, static node => node.Name.Contains("AMB_") && MapManager.IsFlattened(node));
            return marker is null ? Colour.Black : new NameFields(marker.Name).Colour(3);
        }

        private static void ReadSun(Node marker)
        {
            NameFields fields = new(marker.Name);
            m_sGlobalDLightStrength = fields.Number(3) / 100;
            m_sGlobalDLightRot = new(fields.Number(4), fields.Number(5), fields.Number(6));
            m_dlight = marker.Get<LightSource>();
            if (m_dlight is not null)
            {
                marker.LocalEuler = m_sGlobalDLightRot;
                m_dlight.ShadowStrength = m_sGlobalDLightStrength;
                m_dlight.Mask |= 1 << MapLayers.AlwaysLit;
            }
        }

        private static void SortIntoLayer(Node node)
        {
            Renderer? renderer = node.Get<Renderer>();
            string shader = renderer?.Shared is [{ } material, ..] ? material.Shader.Name : "";
            if (shader == "MapAlphaCutout" && renderer is MeshRenderer or SkinRenderer)
            {
                node.Layer = node.Name.ContainsNoCase("nocutfade") ? MapLayers.NeverFaded : MapLayers.Cutout;
            }
            else if (shader is "MapNormal" or "MapNormalRim" && renderer is MeshRenderer && !node.Name.Contains("NULL_I_"))
            {
                node.Layer = node.Layer == MapLayers.MarkedNeverFaded ? MapLayers.NeverFaded : MapLayers.Solid;
            }
            else
            {
                return;
            }
            if (renderer is MeshRenderer && node.Name.ContainsNoCase("nocollider"))
            {
                node.Layer = MapLayers.Water;
            }
            else
            {
                node.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = (renderer as SkinRenderer)?.Mesh ?? node.Get<MeshHolder>()?.Mesh });
            }
        }
    }
}
