/*
 * Tests the character's ball against the map's weather, sun and footstep volumes and turns the
 * numbers in a touched volume's name into weather, light and step effects. Update in the other
 * half of the class calls UpdateWeather, UpdateSun and UpdateFootsteps, and each compares the
 * volume found now with the one it remembered, so that standing inside one does not apply it
 * again. Sun values go into the goal fields first; EaseSun then moves the current ones towards
 * them and writes them to the light. Start clears the remembered colliders, so any volume touched
 * after it counts as new.
 */
using System.Globalization;

namespace yxMobile;

public sealed partial class ModelBehaviour
{
    /// <summary>The map's volumes for weather, sun and footsteps. Their names carry their values, between underscores.</summary>
    public sealed partial class CharaAmbient
    {
        /// <summary>
        /// A share of the remaining turn, not an angle: a frame of 0.05 s covers 2 * 0.05 = 10% of
        /// what is left.
        /// </summary>
        private const float SunTurnsPerSecond = 2;
        private const float SunTurnSnap = 0.01f;
        private const float SunStrengthSnap = 0.05f;
        private const float BigSplashFall = 120;

        public Collider? m_nowHitWeatherCollider;
        public Collider? m_nowHitStompCollider;
        public Collider? m_nowHitDLightCollider;

        /// <summary>Euler angles in degrees.</summary>
        private Vector3 m_currentDLightRot;
        public Vector3 m_goalDLightRot;
        private float m_currentDLightStrength = 0.3f;
        public float m_goalDLightStrength = 0.3f;

        /// <summary>
        /// Without force only the goal moves, and EaseSun brings the current value there over the
        /// following frames. With force both are equal at once and nothing is left to ease.
        /// </summary>
        public void SetCurrentDLightRot(Vector3 rot, bool force = false)
        {
            m_goalDLightRot = rot;
            m_currentDLightRot = force ? rot : m_currentDLightRot;
        }

        public void SetCurrentDLightStrength(float str, bool force = false)
        {
            m_goalDLightStrength = str;
            m_currentDLightStrength = force ? str : m_currentDLightStrength;
        }

        /// <summary>
        /// Counts items from 0, and the text before the first underscore is item 0: in
        /// "a_b_c_50_30_90_0" item 3 is 50. A missing item and one that is no number both give
        /// false and 0.
        /// </summary>
        private static bool TryItem(Collider volume, int index, out float value)
        {
            ReadOnlySpan<char> name = volume.Name;
            foreach (Range item in name.Split('_'))
            {
                if (index-- == 0)
                {
                    return float.TryParse(name[item], CultureInfo.InvariantCulture, out value);
                }
            }
            value = 0;
            return false;
        }

        /// <summary>
        /// The single &amp; is needed: it runs all three reads, so each out field is assigned even
        /// when an earlier one fails.
        /// </summary>
        private static bool TryItems(Collider volume, int first, out Vector3 values) =>
            TryItem(volume, first, out values.X) & TryItem(volume, first + 1, out values.Y) & TryItem(volume, first + 2, out values.Z);

        /// <summary>
        /// With a radius of 0, as for a character without a body ball, this tests a mere point.
        /// </summary>
        private Collider? VolumeAt(Vector3 place, int layer) => TestSphereOBB(place, m_nRadius, out Collider? volume, layer) ? volume : null;

        private void TakeZoneLight(bool atOnce = true)
        {
            SetCurrentDLightRot(dlightRot, atOnce);
            SetCurrentDLightStrength(dlightStrength, atOnce);
        }

        private void UpdateWeather(Vector3 place)
        {
            Collider? volume = VolumeAt(place, MapLayers.WeatherVolume);
            // An unchanged volume needs no work, but outside all volumes the world's weather may
            // have changed meanwhile, so there the current weather is compared too. While there is
            // no weather object the volume is not remembered, and the change is taken up once
            // there is one.
            if (Game.m_weather is not { } weather
                || (volume == m_nowHitWeatherCollider && (volume is not null || weather.getCurrentWeather() == weather.m_worldWeather)))
            {
                return;
            }
            if (volume is null)
            {
                weather.changeCurrentToWorld();
            }
            else
            {
                weather.setLocalWeather(TryItem(volume, 3, out float local) ? (int)local : 0);
                weather.changeCurrentToLocal();
            }
            weather.changeWeather();
            m_nowHitWeatherCollider = volume;
        }

        private void UpdateSun(Vector3 place, AmbientMode ambientMode)
        {
            Collider? volume = VolumeAt(place, MapLayers.SunVolume);
            if (m_bFirst || volume != m_nowHitDLightCollider)
            {
                if (volume is null)
                {
                    TakeZoneLight(atOnce: false);
                }
                else if (TryItems(volume, first: 4, out Vector3 turn))
                {
                    m_goalDLightRot = turn;
                    // For "a_b_c_50_30_90_0" the turn is (30, 90, 0) and the strength 50 / 100 =
                    // 0.5. An unreadable strength keeps the former goal.
                    m_goalDLightStrength = TryItem(volume, 3, out float percent) ? percent / 100 : m_goalDLightStrength;
                }
                m_nowHitDLightCollider = volume;
            }
            if (m_bFirst)
            {
                (m_currentDLightRot, m_currentDLightStrength) = (m_goalDLightRot, m_goalDLightStrength);
            }
            if (ambientMode != AmbientMode.Map)
            {
                TakeZoneLight();
            }
            // The comparison is exact, so easing stops only because EaseSun snaps both values onto
            // their goals when they are near.
            if (m_bFirst || m_currentDLightRot != m_goalDLightRot || m_currentDLightStrength != m_goalDLightStrength)
            {
                EaseSun();
            }
        }

        private void EaseSun()
        {
            m_currentDLightRot = Vector3.Distance(m_currentDLightRot, m_goalDLightRot) < SunTurnSnap
                ? m_goalDLightRot
                : Vector3.Lerp(m_currentDLightRot, m_goalDLightRot, SunTurnsPerSecond * FrameTime.Delta);
            m_currentDLightStrength = float.Lerp(m_currentDLightStrength, m_goalDLightStrength, FrameTime.Delta);
            if (MathF.Abs(m_goalDLightStrength - m_currentDLightStrength) < SunStrengthSnap)
            {
                m_currentDLightStrength = m_goalDLightStrength;
            }
            if (dlight is { } sun)
            {
                sun.ShadowStrength = m_currentDLightStrength;
                sun.Node.LocalEuler = m_currentDLightRot;
            }
        }

        private void UpdateFootsteps(Vector3 place)
        {
            if (m_stompSmoke is not { } steps)
            {
                return;
            }
            Collider? volume = VolumeAt(place, MapLayers.FootstepVolume);
            // Outside all volumes the work is still done while the lock is set, so that a leftover
            // lock gets released.
            if (volume == m_nowHitStompCollider && (volume is not null || !steps.IsLockChangeFromRaycast))
            {
                return;
            }
            m_nowHitStompCollider = volume;
            StompType type = volume is not null && TryItem(volume, 3, out float number) ? (StompType)number : StompType.NONE;
            steps.SetLockChangeFromRaycast(volume is not null);
            steps.setType(type);
            // m_nowHeight still holds the height of the previous update, so this is the drop
            // between two updates: from 150 to 20 is 130 and splashes, from 150 to 40 is 110 and
            // does not.
            if (type == StompType.SPLASH && m_nowHeight - place.Y > BigSplashFall
                && ZQResources.Load<Node>("effect/Particle/ParticleObjSplashBigOnce", isUsedLocalizeAssets: true)?.Copy() is { } splash)
            {
                splash.SetLocalPose(m_sceneObject.LocalPosition, splash.LocalRotation, Vector3.One);
                Scene.Destroy(splash, afterSeconds: 3);
            }
        }
    }
}
