namespace Veylorn;

/// <summary>Leads from an area to the choice of the fourth part's stories.</summary>
public sealed class V4MainStoryButton : Component
{
    void OnTouch()
    {
        Sfx.Play("SE_FIX");
        SequenceManager.ChangeSequence("V4MainStorySelect");
    }
}
