/*
 * Plays the guide's entrance, waits for an answer and plays the exit before hiding the object.
 * Tell runs as a routine and waits on _isAnswered, which OnTap sets.
 */
namespace Veylorn;

/// <summary>The event's guide, who steps in once to say what the event is about.</summary>
public sealed class CharacterMessage : Component
{
    const string In = "Alchemy_CharacterMessage_In";

    [Ui] ClipPlayer _charaAnimation;
    [Ui] Picture _assetBundleTexture;
    [Ui] Label _message;

    bool _isAnswered;

    public IEnumerator Tell(Texture? picture, string message)
    {
        (Object.Active, _assetBundleTexture.Texture, _message.Text) = (true, picture, message);
        _charaAnimation.Play(In);
        yield return Wait.For(() => _isAnswered);
        _charaAnimation.Play("Alchemy_CharacterMessage_Out");
        yield return Wait.For(() => !_charaAnimation.IsPlaying());
        Object.Active = false;
    }

    protected override void OnFrame()
    {
        // The back button is polled only while no clip plays, so it can answer the message but not
        // cut the entrance short.
        if (!_charaAnimation.IsPlaying() && SequenceManager.PollBackButton(this))
            OnTap();
    }

    void OnTap()
    {
        Sfx.Play("SE_TOUCH");
        // A tap during the entrance only jumps to its end; it takes another tap to answer.
        if (_charaAnimation.IsPlaying(In))
            _charaAnimation[In]!.Time = _charaAnimation[In]!.Length;
        else
            _isAnswered = true;
    }
}
