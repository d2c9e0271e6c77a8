namespace Veylorn;

/// <summary>A word before a rare card, from the world tree or from the host of an alchemy event.</summary>
public sealed class PanelGachaMessage : Component
{
    public enum Mode { None, Gacha, Alchemy }

    const string AnimationAldra = "AldraMessage01", AnimationEventChara = "AlchemyMessage";

    [Ui] ClipPlayer _animation;
    [Ui] Picture _charaTexture;
    [Ui] Label _speakLabel;

    string _playAnimationName = AnimationAldra;

    public void Initialize(Mode mode, Texture? charaTexture, string? message)
    {
        _playAnimationName = mode == Mode.Alchemy ? AnimationEventChara : AnimationAldra;
        _charaTexture.Texture = charaTexture ?? _charaTexture.Texture;
        _speakLabel.Text = message ?? _speakLabel.Text;
    }

    public void AnimationPlay() => _animation.Play(_playAnimationName);
}
