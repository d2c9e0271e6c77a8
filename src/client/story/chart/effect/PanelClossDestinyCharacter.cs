namespace Veylorn;

/// <summary>One hero of a crossing.</summary>
public sealed class PanelClossDestinyCharacter : Component
{
    [Ui] Panel _panelClip;
    [Ui] ClipPlayer _animation;
    [Ui] Picture _textureLogo, _chara;
    [Ui] Label _name;

    public void Initialize(int hero, int width, bool isAccompanied, bool isNew, bool isHere)
    {
        _panelClip.ClipSize = _panelClip.ClipSize with { X = width };
        _textureLogo.ShowHeroSymbol(hero);
        _name.Text = daQuest.GetHeroName(hero);
        _chara.LoadTextureFromBundle("Trimmed_Whole", isAccompanied ? "cha_2d_whole_2_01" : $"cha_2d_whole_{daQuest.GetHeroCharaID(hero):D5}");
        _chara.Color = isNew || isHere ? Color.White : new(0.15f, 0.17f, 0.3f);
        _animation.Play(isNew ? "ClossDestinyChar_arrive01" : isHere ? "ClossDestinyChar_wait02" : "ClossDestinyChar_wait01");
    }
}
