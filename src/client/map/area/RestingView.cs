using System.Numerics;

namespace Veylorn;

/// <summary>Where the view of an area comes to rest: near the party, but with no place half under the buttons along the screen's edges.</summary>
public static class RestingView
{
    const int Farthest = 200, Step = 20;

    /// <summary>What a unit of the way is worth in hidden square units.</summary>
    const float PriceOfWay = 15;

    /// <summary>Nobody looks for a place that was in sight and no longer is.</summary>
    const float PriceOfLoss = 12000;

    /// <summary>What a place takes up around its point: its picture above, its name below; and what the sign of the next quest takes up over it.</summary>
    static readonly Box Place = new(-66, -64, 66, 84), Sign = new(-48, 104, 48, 180);

    /// <summary>The buttons and names, each from a corner of the screen or from the middle of its lower edge.</summary>
    static readonly (int Right, int Up, Box Box)[] Buttons =
    [
        (-1, 1, new(0, -80, 446, 0)), (1, 1, new(-400, -84, 0, 0)), (1, 1, new(-90, -190, 0, -84)),
        (-1, -1, new(0, 0, 340, 92)), (1, -1, new(-294, 0, 0, 72)), (0, -1, new(-64, 0, 224, 72)),
    ];

    readonly record struct Box(float Left, float Bottom, float Right, float Top)
    {
        public Box At(Vector2 place) => new(Left + place.X, Bottom + place.Y, Right + place.X, Top + place.Y);
        public float Shared(Box other) =>
            Math.Max(0, Math.Min(Right, other.Right) - Math.Max(Left, other.Left)) * Math.Max(0, Math.Min(Top, other.Top) - Math.Max(Bottom, other.Bottom));
    }

    /// <param name="centre">The point of the picture that should lie in the screen's middle.</param>
    /// <param name="places">All places of the area.</param>
    /// <param name="reach">How far the middle may leave the picture's own.</param>
    /// <param name="screen">The size of the screen, in the picture's units as all else.</param>
    /// <param name="goals">The places with the sign of the next quest.</param>
    public static Vector2 Near(Vector2 centre, IReadOnlyCollection<Vector2> places, Vector2 reach, Vector2 screen, params IReadOnlyCollection<Vector2> goals)
    {
        var (best, least) = (Vector2.Clamp(centre, -reach, reach), float.MaxValue);
        var start = best;
        var inSight = places.Where(place => IsOnScreen(place - start)).ToList();
        for (var x = -Farthest; x <= Farthest; x += Step)
            for (var y = -Farthest; y <= Farthest; y += Step)
            {
                var middle = Vector2.Clamp(centre + new Vector2(x, y), -reach, reach);
                var price = Vector2.Distance(middle, centre) * PriceOfWay + places.Sum(place => Hidden(Place.At(place - middle), screen / 2))
                    + goals.Sum(goal => Hidden(Sign.At(goal - middle), screen / 2))
                    + inSight.Count(place => !IsOnScreen(place - middle)) * PriceOfLoss;
                if (price < least)
                    (best, least) = (middle, price);
            }
        return best;

        bool IsOnScreen(Vector2 at) => Math.Abs(at.X) <= screen.X / 2 && Math.Abs(at.Y) <= screen.Y / 2;
    }

    static float Hidden(Box thing, Vector2 corner) => Buttons.Sum(button => thing.Shared(button.Box.At(corner * new Vector2(button.Right, button.Up))));
}
