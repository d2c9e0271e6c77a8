namespace Veylorn;

/// <summary>The banner for a finished chapter of the third story, or a finished area of the fourth.</summary>
public sealed class PanelStoryClear : Component
{
    [Ui] ClipPlayer _anim;
    [Ui] Label _labelTitle;
    [Ui] Picture _textureLogo;

    public bool IsPlaying => _anim.IsPlaying();

    public void Initialize(int hero, int story, bool accompanied)
    {
        _textureLogo.ShowHeroSymbol(hero);
        InitializeV4($"{daQuest.GetHeroStory(hero, accompanied)} 第{story}章");
    }

    public void InitializeV4(string title)
    {
        _labelTitle.Text = title;
        _anim.Play();
    }
}
