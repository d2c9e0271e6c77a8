/*
 * Chooses by the first argument what to run, and hands over to it. Arguments that fit no case, or
 * none at all, go to BenchmarkDotNet's own switcher.
 */
using BenchmarkDotNet.Running;

namespace Veylorn.Bench;

/// <summary><c>bench/measure</c> runs all briefly. One at length: <c>dotnet run -c Release --project bench -- --filter *MasterListBench*</c>.</summary>
public static class Program
{
    public static void Main(string[] args)
    {
        switch (args)
        {
            case ["--figures", .. var wanted]:
                Figures.Measure(wanted);
                break;
            // Fits exactly three arguments; with more or fewer the switcher gets them. An unknown
            // class name or a variant that is no whole number throws.
            case ["--one", var bench, var variant]:
                QuickRun.Measure(Type.GetType($"{typeof(Program).Namespace}.{bench}", throwOnError: true)!, int.Parse(variant));
                break;
            case ["--openings", ..]:
                SceneOpenings.Play(new(args));
                break;
            case ["--until", ..]:
                Desktop.Program.Main(args);
                break;
            default:
                BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
                break;
        }
    }
}
