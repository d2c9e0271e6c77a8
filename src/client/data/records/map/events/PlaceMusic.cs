namespace Veylorn;

/// <summary>A choice of music for a place: loops, and for some of them an intro at the same position.</summary>
public abstract class PlaceMusic
{
    public string[]? bgm;
    public string[]? bgm_intro;

    /// <summary>Draws one; both names are empty when there is no music.</summary>
    public void GetRandomBGM(out string introBGM, out string loopBGM)
    {
        (introBGM, loopBGM) = ("", "");
        if (bgm is not { Length: > 0 })
            return;
        var drawn = Rng.Range(0, bgm.Length);
        loopBGM = bgm[drawn];
        introBGM = bgm_intro?.ElementAtOrDefault(drawn) ?? "";
    }
}
