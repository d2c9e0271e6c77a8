/*
 * Dresses one figure of a crossing and plays its motion; the window calls Initialize for the looks
 * and then PlayAnimation for the state.
 */
namespace Veylorn;

/// <summary>One hero of a crossing.</summary>
public sealed class PanelClossDestinyCharacter : Component
{
    /// <summary>
    /// The value is the index into _animList, so both must keep the same order.
    /// </summary>
    public enum AnimationType { NewArrive, Wait, Arrived }

    static readonly string[] _animList = ["ClossDestinyChar_arrive01", "ClossDestinyChar_wait01", "ClossDestinyChar_wait02"];

    /// <summary>How much of the figure is seen, by the number of heroes.</summary>
    static readonly int[] _initializeSizeX = [300, 300, 300, 280, 268, 220, 180];

    [Ui] Panel _panelClip;
    [Ui] ClipPlayer _animation;
    [Ui] Picture _textureLogo, _chara;
    [Ui] Label _name;

    public void Initialize(int hero, int heroCount, bool isAccompanied)
    {
        // The count is the index, so 0 to 6 are valid: three heroes give 280, six give 180.
        _panelClip.ClipSize = _panelClip.ClipSize with { X = _initializeSizeX[heroCount] };
        _textureLogo.ShowHeroSymbol(hero);
        _name.Text = daQuest.GetHeroName(hero);
        // An accompanied hero is drawn as the fixed companion figure, while the name and symbol
        // stay the hero's own.
        _chara.LoadTextureFromBundle("Trimmed_WholeLong", isAccompanied ? "cha_2d_whole_2_01" : CharaPicture.WholeLong(daQuest.GetHeroCharaID(hero)));
    }

    public void PlayAnimation(AnimationType type)
    {
        _chara.Color = type == AnimationType.Wait ? new(0.15f, 0.17f, 0.3f) : Color.White;
        _animation.Play(_animList[(int)type]);
    }
}
