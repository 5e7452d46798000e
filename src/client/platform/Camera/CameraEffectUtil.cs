namespace yxMobile;

/// <summary>For screens with a camera of their own, behind which the field need not be drawn.</summary>
public static class CameraEffectUtil
{
    public static CameraEffectStore CreateCameraEffectStore() => new();

    /// <summary>What the main camera drew, and with which effects, when the store was made.</summary>
    public sealed class CameraEffectStore
    {
        private readonly uint m_mainCameraCulllingMask = Camera.Main?.Mask ?? 0;
        private readonly Bloom? m_bloom = Camera.Main?.Node.Get<Bloom>();
        private readonly SunShafts? m_sunShafts = Camera.Main?.Node.Get<SunShafts>();
        private readonly bool m_bloomEnabled, m_sunShaftsEnabled;
        private Camera? m_mainCamera = Camera.Main;

        internal CameraEffectStore() => (m_bloomEnabled, m_sunShaftsEnabled) = (m_bloom?.Enabled == true, m_sunShafts?.Enabled == true);

        public void Suspend()
        {
            m_mainCamera = Camera.Main;
            Set(mask: 0, bloom: false, sunShafts: false);
        }

        public void Resume() => Set(m_mainCameraCulllingMask, m_bloomEnabled, m_sunShaftsEnabled);

        private void Set(uint mask, bool bloom, bool sunShafts)
        {
            if (m_mainCamera.Live())
            {
                m_mainCamera.Mask = mask;
                m_bloom?.Enabled = bloom;
                m_sunShafts?.Enabled = sunShafts;
            }
        }
    }
}
