using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The speakers. They may be missing, come and go; then everything plays on unheard. Main thread but for the callback.</summary>
internal static unsafe partial class SoundDevice
{
    private const string AlsaLibrary = "libasound.so.2";

    private static SDL_AudioStream* s_stream;
    private static bool s_mayTry;
    private static float[] s_mix = new float[8192];

    /// <summary>The host has a window. One that nobody sees is silent too, unless a driver for the sound is named.</summary>
    public static void Allow(bool hidden) => s_mayTry = !hidden || SDL_GetHint(SDL_HINT_AUDIO_DRIVER) is not null;

    /// <summary>Opens the device when it is needed for the first time.</summary>
    public static bool Ready()
    {
        if (s_stream is null && s_mayTry)
        {
            s_mayTry = false;
            Open();
        }
        return s_stream is not null;
    }

    /// <summary>A device was plugged in: perhaps there is sound now.</summary>
    public static void Added() => s_mayTry |= s_stream is null && SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0;

    /// <summary>A device is gone. The window library moves us to another one by itself if there is any.</summary>
    public static void Removed(SDL_AudioDeviceID device)
    {
        if (s_stream is not null && SDL_GetAudioStreamDevice(s_stream) == device)
        {
            Log.Info("The sound device is gone.");
            CloseStream();
            s_mayTry = true;
        }
    }

    public static void Close()
    {
        CloseStream();
        s_mayTry = false;
    }

    private static void Open()
    {
        SilenceAlsa();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            s_stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0);
        }
        if (s_stream is null)
        {
            Log.Info($"There is no sound device: {SDL_GetError()}");
            return;
        }
        Log.Info($"Sound by {SDL_GetCurrentAudioDriver()}");
        SDL_ResumeAudioStreamDevice(s_stream);
    }

    /// <summary>On a machine without a sound card this library prints twenty lines. Our own one says enough.</summary>
    private static void SilenceAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(AlsaLibrary, out _))
        {
            _ = SetAlsaErrorHandler(&SayNothing);
        }
    }

    [LibraryImport(AlsaLibrary, EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void SayNothing()
    {
    }

    private static void CloseStream()
    {
        if (s_stream is not null)
        {
            SoundDirector.TakeVoices();
            SDL_DestroyAudioStream(s_stream);
            s_stream = null;
            Mixer.Clear();
        }
    }

    /// <summary>The sound thread asks for more.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint state, SDL_AudioStream* stream, int needed, int total)
    {
        int samples = needed / sizeof(float) / 2 * 2;
        if (samples <= 0)
        {
            return;
        }
        if (s_mix.Length < samples)
        {
            s_mix = new float[samples];
        }
        try
        {
            Mixer.Mix(s_mix.AsSpan(0, samples));
        }
        catch (Exception e)
        {
            Log.Exception("Mixing", e); // must not pass through foreign code
        }
        fixed (float* mix = s_mix)
        {
            SDL_PutAudioStreamData(stream, (nint)mix, samples * sizeof(float));
        }
    }
}
