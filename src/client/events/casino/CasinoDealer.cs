/*
 * Presents the dealer that suits the casino's type, with one Look holding all that differs between
 * the two. The constructor picks the Look and hides the cut-in, and Load then fills the pictures.
 * CutIn and Load are routines that the caller must yield, while Congratulate returns at once.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The dealer of one of the two casinos: her hall, her voice, and how she cuts in when much is at stake.</summary>
sealed class CasinoDealer
{
    public const string NormalPicture = "cha_2d_whole_csn_dealer", Figures = "Trimmed_Whole";
    const float VoiceDelay = 0.3f, LeastLoadSeconds = 2;

    /// <param name="CutInHeight">The prison's dealer stands higher.</param>
    sealed record Look(string Picture, string CutInVoice, string CheerVoice, string Hall, string CutInClip, float CutInHeight);

    static readonly Look[] Looks =
    [
        new(NormalPicture, "VOICE_CSN01", "VOICE_CSN02", "TownBG_3000", "Panel_RouletteMessage_Dealer", 0),
        new("cha_2d_whole_p_csn_dealer", "VOICE_P_CSN01", "VOICE_P_CSN02", "TownBG_3001", "Panel_RouletteMessage_Dealer_02", 100),
    ];

    readonly Look _look;
    readonly ClipPlayer _cutIn;

    public CasinoDealer(CasinoType type, SceneObject cutInHolder)
    {
        // A type other than Preson gets the first look.
        _look = Looks[type == CasinoType.Preson ? 1 : 0];
        _cutIn = Resources.Instantiate<ClipPlayer>("2D/Prefab/Lottery/Panel_RouletteMessage_Dealer", cutInHolder)!;
        (_cutIn.Object.Active, cutInHolder.LocalPosition) = (false, new Vector3(0, _look.CutInHeight, 0));
    }

    public IEnumerator Load(Picture figure, Picture hall)
    {
        // The textures are set together once both waits are over, and the cut-in shares the
        // dealer's picture. The pause makes this last two seconds or more, however quick the
        // assets are.
        var (picture, ground) = (new AssetWait<Texture>(Figures, _look.Picture), new AssetWait<Texture>("Town", _look.Hall));
        yield return Wait.Seconds(LeastLoadSeconds);
        yield return picture;
        yield return ground;
        (figure.Texture, hall.Texture, _cutIn.Object.GetBelow<Picture>()!.Texture) = (picture.Asset, ground.Asset, picture.Asset);
    }

    public IEnumerator CutIn()
    {
        // The object was hidden at construction, so it has to be active before its clip plays.
        _cutIn.Object.Active = true;
        _cutIn.Restart(_look.CutInClip);
        yield return Wait.Seconds(VoiceDelay);
        Say(_look.CutInVoice);
        // Hiding waits for the clip's end, so a caller that yields this goes on with a clear
        // screen.
        yield return Wait.For(() => !_cutIn.IsPlaying());
        _cutIn.Object.Active = false;
    }

    public void Congratulate() => Say(_look.CheerVoice);

    static void Say(string cue) => SoundManager.GetSePlayer().PlayVoice(cue, Vector3.Zero, 1);
}
