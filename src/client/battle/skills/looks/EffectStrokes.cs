using System.Numerics;

namespace Veylorn;

/// <summary>What can be said of one stroke of an effect. Lengths are field units, x is backwards and y up; angles are degrees from x.</summary>
static class EffectStrokes
{
    public const float Ahead = 180, Up = 90, Back = 0, Down = -90;

    extension(ParticleSystem stroke)
    {
        public ParticleSystem After(float seconds) => stroke.With(_ => stroke.Delay = seconds);
        public ParticleSystem At(float x, float y) => stroke.With(_ => stroke.Offset = new(x, y));
        public ParticleSystem Within(float halfWidth, float halfHeight) => stroke.With(_ => stroke.Box = new(halfWidth, halfHeight));
        public ParticleSystem Grow(float times) => stroke.With(_ => stroke.EndSize = times);
        public ParticleSystem Wide(float aspect) => stroke.With(_ => stroke.Aspect = aspect);
        public ParticleSystem Turned(float degrees, float more = 0) => stroke.With(_ => stroke.Angle = new(degrees - more, degrees + more));
        public ParticleSystem Whirl(float degrees) => stroke.With(_ => stroke.Spin = new(degrees));
        public ParticleSystem Tumble(float degrees) => stroke.With(_ => (stroke.Spin, stroke.Angle) = (new(-degrees, degrees), new Vector2(-degrees, degrees) / 2));
        public ParticleSystem Lift(float pull) => stroke.With(_ => stroke.Gravity = new(0, pull, 0));
        public ParticleSystem Or(Color other) => stroke.With(_ => stroke.OtherColor = other);
        public ParticleSystem Beating(float share, float seconds) => stroke.With(_ => (stroke.Pulse, stroke.Duration) = (share, seconds));

        /// <summary>It appears gently.</summary>
        public ParticleSystem Soft(float share = 0.25f) => stroke.With(_ => stroke.FadeIn = share);

        /// <summary>It doesn't fade before it ends.</summary>
        public ParticleSystem Firm() => stroke.With(_ => stroke.Hold = 0.95f);

        /// <summary>It points where it flies.</summary>
        public ParticleSystem Long(float aspect = 1) => stroke.With(_ => (stroke.Aspect, stroke.Aligned) = (aspect, true));

        /// <param name="slowest">The share of the speed that the slowest ones have.</param>
        public ParticleSystem Fly(float heading, float spread, float speed, float slowest = 0.5f, float drag = 0) =>
            stroke.With(_ => (stroke.Heading, stroke.Spread, stroke.Speed, stroke.Drag) = (heading, spread, new(speed * slowest, speed), drag));

        /// <summary>From a circle to its middle, within one life.</summary>
        public ParticleSystem Inward(float radius) => stroke.With(_ => stroke.Radius = radius).Fly(Up, 180, -radius / stroke.Life.Y, 1).Soft();

        /// <summary>Straight to where it would have started, from so far off, within one life.</summary>
        public ParticleSystem Arriving(float x, float y) => stroke
            .Fly(float.RadiansToDegrees(MathF.Atan2(-y, -x)), 0, new Vector2(x, y).Length() / stroke.Life.Y, 1)
            .With(_ => (stroke.Offset, stroke.Life) = (stroke.Offset + new Vector2(x, y), new(stroke.Life.Y))).Firm().Soft(0.15f);

        /// <summary>It stays behind when the effect moves.</summary>
        public ParticleSystem Trailing() => stroke.With(_ => stroke.InWorld = true);

        /// <summary>Bodies hide it; all else is drawn over them.</summary>
        public ParticleSystem Behind() => stroke.With(_ => stroke.SortOrder = 0);

        public ParticleSystem Lying() => stroke.With(_ => stroke.Plane = ParticlePlane.Ground).Behind();

        ParticleSystem With(Action<ParticleSystem> change)
        {
            change(stroke);
            return stroke;
        }
    }
}
