using System.Numerics;

namespace Veylorn;

/// <summary>The badge that a runner gets at the goal.</summary>
public sealed class RaceResultRank : Component
{
    static readonly Color[] Metals = [new(1, 0.82f, 0.25f), Color.White, new(0.9f, 0.58f, 0.36f), new(0.5f, 0.6f, 0.9f), new(0.5f, 0.6f, 0.9f)];

    [Ui] ClipPlayer _anim;
    [Ui] Sprite _medal;
    [Ui] Label _rank;

    /// <param name="place">From 0.</param>
    public void Show(int place, Vector3 position)
    {
        (Object.Active, Object.Position, _rank.Text, _medal.Color) = (true, position, $"{place + 1}", Metals[place]);
        _anim.Restart("CasinoRace_Rank");
    }
}
