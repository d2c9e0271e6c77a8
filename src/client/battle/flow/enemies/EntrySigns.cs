using static Veylorn.ENEMY_ADVENT_TYPE;

namespace Veylorn;

/// <summary>The signs on the ground that tell where enemies are about to come: at a lane's end for those who walk, else on their cell.</summary>
sealed class EntrySigns(SceneObject parent)
{
    const string Pulse = "enemy_sign";

    sealed class Sign(ClipPlayer clips)
    {
        public readonly ClipPlayer Clips = clips;
        /// <summary>On the battle's clock; 0 while it is not running.</summary>
        public float Until;
        /// <summary>More will come this way: it comes to rest instead of going.</summary>
        public bool Stays;
    }

    readonly Dictionary<(int Column, int Lane, bool IsDash), Sign> _signs = [];

    public void Show(EnemyInfo entry, float until)
    {
        var place = PlaceOf(entry);
        if (!_signs.TryGetValue(place, out var sign))
            _signs[place] = sign = Make(place.Column, place.Lane, place.IsDash);
        sign.Clips.Object.Active = true;
        sign.Clips.Play();
        (sign.Until, sign.Stays) = (until, false);
    }

    public void Keep(EnemyInfo entry) => _signs.GetValueOrDefault(PlaceOf(entry))?.Stays = true;

    public void Update(float now)
    {
        foreach (var sign in _signs.Values)
            if (sign.Until > 0 && sign.Until <= now)
            {
                sign.Clips.Stop();
                sign.Clips.Sample(Pulse, 0.5f);
                (sign.Until, sign.Clips.Object.Active) = (0, sign.Stays);
            }
    }

    public void HideAll()
    {
        foreach (var sign in _signs.Values)
            (sign.Until, sign.Clips.Object.Active) = (0, false);
    }

    static (int Column, int Lane, bool IsDash) PlaceOf(EnemyInfo entry) =>
        ((ENEMY_ADVENT_TYPE)entry.advent is FALL or DASH or ANIM ? entry.px : -1, entry.pz, entry.advent == (int)DASH);

    Sign Make(int column, int lane, bool isDash)
    {
        var clips = Resources.Instantiate<ClipPlayer>("Battle/Field/EnemySign", parent)!;
        clips.Object.Position = GroundManager.GetPos(Math.Max(column, 0), lane) with { Y = 0.004f };
        clips.Object.GetBelow<Renderer>()!.Material!.Set("_Shape", new System.Numerics.Vector4(column < 0 || isDash ? 1 : 0, column < 0 ? 0 : 1, 0, 0));
        return new(clips);
    }
}
