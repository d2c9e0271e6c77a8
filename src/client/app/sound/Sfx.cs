using System.Numerics;

namespace Veylorn;

/// <summary>Effects as nearly every screen plays them: once, as loud as the player likes.</summary>
public static class Sfx
{
    /// <returns>Its length in seconds.</returns>
    public static float Play(string cue) => SoundManager.GetSePlayer().PlaySE(cue);

    public static float Play(string cue, Vector3 place) => SoundManager.GetSePlayer().PlaySE(cue, place);
}
