using Veylorn.Desktop;

namespace Veylorn.Tests;

/// <summary>Screens of the sample world; every picture and sound is there as soon as somebody asks for it.</summary>
public abstract class SampleWorldTest : ServerTest
{
    readonly (Func<string, Texture?>, Func<string, AudioClip?>) _artwork = (Artwork.Pictures, Artwork.Sounds);

    protected SampleWorldTest(params string[] emptyScenes) : base(emptyScenes)
    {
        Artwork.Pictures = static path => new(Path.GetFileName(path), 148, 441);
        Artwork.Sounds = static path => AudioClip.Silence(Path.GetFileName(path));
        SampleWorld.Fill();
        DataManager.session.sid = "aa";
    }

    public override void Dispose()
    {
        base.Dispose();
        (Artwork.Pictures, Artwork.Sounds) = _artwork;
    }
}
