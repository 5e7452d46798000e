namespace yxMobile;

public sealed partial class ResPool
{
    /// <summary>What was in one resource: the things of a package, a picture, or bytes.</summary>
    public sealed class ResourceContainer(ResPool pool, string name, PoolType poolType)
    {
        private const string REF_NAME = "ResPool.ResourceContainer";

        /// <summary>Common packages whose pictures others bring.</summary>
        private static readonly string[] s_withoutTextures = ["CM000002", "CM000004", "CM000007", "CM000009"];

        private readonly List<string> m_refNameMap = [];

        /// <summary>The things are built-in ones, which others may use too.</summary>
        private bool m_localLoaded;

        private List<EngineObject>? m_loadedAssets;
        private TextureResource? m_texRes;

        public string name { get; } = name;

        public PoolType poolType { get; } = poolType;

        internal ResPool Pool => pool;

        /// <summary>Number of holds.</summary>
        public int refCounter { get; private set; }

        /// <summary>Seconds since the last hold was given back.</summary>
        public float delElapsedTime { get; private set; }

        public static string getNameOnly(string name) => ResPool.getNameOnly(name);

        public void incRefCounter(string name)
        {
            m_refNameMap.Add(name);
            refCounter++;
            delElapsedTime = 0;
            pool.removeDeleteLink(this);
        }

        /// <summary>Counts even when the name held nothing.</summary>
        public void decRefCounter(string name)
        {
            m_refNameMap.Remove(name);
            if (refCounter > 0 && --refCounter == 0)
            {
                delElapsedTime = 0;
                pool.addDeleteLink(this);
            }
        }

        public void addDelElapsedTime(float t) => delElapsedTime += t;

        /// <param name="from">Who asks.</param>
        public EngineObject? findObject(string objName, string from)
        {
            string wanted = getNameOnly(objName);
            return m_loadedAssets?.Find(thing => thing.Name == wanted);
        }

        /// <summary>Null when there are none.</summary>
        public IReadOnlyList<EngineObject>? getLoadedAssets() => m_loadedAssets;

        /// <summary>Takes a hold on it.</summary>
        [Spare]
        public TextureResource? getTextureResource(string refName)
        {
            m_texRes?.incRefCounter(refName);
            return m_texRes;
        }

        /// <summary>Takes the things out of a load, and lets go of the load.</summary>
        /// <returns>False when there is nothing in it.</returns>
        public bool setDownloadResource(IDownloadResource? load)
        {
            release();
            if (load is null)
            {
                return false;
            }
            load.incRefCounter(REF_NAME);
            bool taken = Take(load);
            load.decRefCounter(REF_NAME);
            load.fastReleaseHintFlag &= !taken;
            return taken;
        }

        public bool loadFromStreamingAssets(string name) => LoadBuiltIn(name, localized: false);

        /// <summary>Those of the language come first.</summary>
        [Spare]
        public bool loadFromResources(string name) => LoadBuiltIn(name, localized: true);

        /// <summary>Frees everything in it.</summary>
        public void release()
        {
            if (!m_localLoaded)
            {
                m_loadedAssets?.ForEach(Scene.DestroyNow);
            }
            m_texRes?.destroy();
            (m_loadedAssets, m_localLoaded, m_texRes) = (null, false, null);
        }

        private bool Take(IDownloadResource load)
        {
            if (!load.isAssetBundle)
            {
                if (load.texture is { } texture)
                {
                    m_texRes = new(texture);
                }
                return true;
            }
            if (load.assetBundle is not { } package)
            {
                return false;
            }
            var things = new List<object>();
            package.LoadAll(things);
            m_loadedAssets = [.. things.OfType<EngineObject>().Where(IsKept)];
            load.dispose(false, "ResPool.ResourceContainer.setDownloadResource");
            return true;
        }

        /// <summary>Meshes, motions and materials live in the templates that use them.</summary>
        private bool IsKept(EngineObject thing) => thing switch
        {
            Mesh or Clip or Material => false,
            TextAsset text => text.Name.Contains("_mtxt", StringComparison.Ordinal) || text.Name.Contains("_face", StringComparison.Ordinal),
            Texture => Array.IndexOf(s_withoutTextures, name) < 0,
            _ => true
        };

        private bool LoadBuiltIn(string name, bool localized)
        {
            release();
            if (ZQResources.Load<EngineObject>(Path.ChangeExtension(name, null), localized) is not { } thing)
            {
                return false;
            }
            (m_loadedAssets, m_localLoaded) = ([thing], true);
            return true;
        }
    }
}
