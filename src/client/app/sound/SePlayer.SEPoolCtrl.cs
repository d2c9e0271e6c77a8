namespace Veylorn;

public sealed partial class SePlayer
{
    /// <summary>One sound that plays, for whoever started it. When it is over its source serves others, and nothing here reaches that.</summary>
    public sealed class SEPoolCtrl
    {
        sealed record Fading(float From, float To, float Seconds, bool Stops, double Start);

        AudioSource? _srcAudioSource;
        Fading? _fade;

        internal SEPoolCtrl(string cue, AudioSource source) => (playName, _srcAudioSource, Length) = (cue, source, source.Clip!.Length);

        public string playName { get; }

        /// <summary>False keeps the sound, also when it has ended, until <see cref="ReqDestroy"/>.</summary>
        public bool bAutoDestroy { get; set; } = true;

        /// <summary>The place it comes from; none when it is over.</summary>
        public SceneObject? srcTransform => Source?.Object;

        public float Volume => Source?.Volume ?? 0;

        internal float Length { get; }

        AudioSource? Source => _srcAudioSource ? _srcAudioSource : null;

        public bool isPlay() => Source is { IsPlaying: true };
        public void Play() => Source?.Play();
        public void Pause() => Source?.Pause();
        public void Stop() => Source?.Stop();

        /// <summary>Stops it for good.</summary>
        public void ReqDestroy()
        {
            Stop();
            Free();
        }

        public void Fade(float to, float seconds, bool stops) => Fade(Volume, to, seconds, stops);

        /// <param name="stops">The sound is over at the fade's end, unless it is kept.</param>
        public void Fade(float from, float to, float seconds, bool stops) => _fade = new(from, to, seconds, stops, Time.Now);

        internal void PauseLoop()
        {
            if (Source is { Loop: true })
                Pause();
        }

        internal void ResumeLoop()
        {
            if (Source is { Loop: true })
                Play();
        }

        /// <summary>Stops it, and answers whether that was its end: what is kept only falls silent.</summary>
        internal bool End()
        {
            Stop();
            if (bAutoDestroy)
                Free();
            return bAutoDestroy;
        }

        internal bool IsOver()
        {
            if (Source is null)
                return true;
            AdvanceFade();
            if (bAutoDestroy && Source is { Loop: false, IsPlaying: false })
                Free();
            return Source is null;
        }

        void AdvanceFade()
        {
            if (_fade is not { } fade)
                return;
            var share = fade.Seconds > 0 ? (float)Math.Min(1, (Time.Now - fade.Start) / fade.Seconds) : 1;
            Source!.Volume = float.Lerp(fade.From, fade.To, share);
            if (share < 1)
                return;
            _fade = null;
            if (fade.Stops && bAutoDestroy)
                End();
        }

        void Free()
        {
            Source?.Clip = null;
            _srcAudioSource = null;
        }
    }
}
