namespace Engine;

/// <summary>
/// Reads every content file that is at hand and lists all faults: what the files say wrongly and injection methods that
/// no context can serve. A test calls it with the game's types.
/// </summary>
public static class ContentCheck
{
    /// <summary>Call it while a game runs that has all bundles open. Nothing comes to life, and the log stays quiet about content from then on.</summary>
    public static IReadOnlyList<ContentFault> Run()
    {
        Content.IsQuiet = true;
        var faults = Content.Faults;
        var templates = TemplateLibrary.ReadAll();
        var scenes = TemplateLibrary.ReadAllScenes();
        ConfigLibrary.OpenAll();
        CheckInjection(templates, scenes, faults);
        return [.. faults.All.OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line)];
    }

    /// <summary>Templates that no scene refers to are made by name. One context that can serve such a template is enough.</summary>
    private static void CheckInjection(List<(string File, SceneObject Object)> templates, List<(string File, List<SceneObject> Roots)> scenes, ContentFaults faults)
    {
        var project = templates.Select(template => template.Object.Get<ProjectContext>()).FirstOrDefault(context => context != null);
        var outer = project == null ? null : InjectionCheck.Of(project, outer: null);
        Report(outer, FileOf(project?.Object, templates), faults);

        var contexts = new List<InjectionCheck>();
        foreach (var (file, roots) in scenes)
        {
            if (roots.Select(root => root.GetInChildren<SceneContext>(inactive: true)).FirstOrDefault(found => found != null) is not { } context)
                continue;

            var check = InjectionCheck.Of(context, outer, roots);
            Report(check, file, faults);
            contexts.Add(check);
        }

        var reached = contexts.Append(outer).SelectMany(check => check?.Reached ?? []).ToHashSet();
        foreach (var (file, template) in templates.Where(template => !reached.Contains(template.Object)))
        {
            var attempts = contexts.Select(context => context.Try(template)).ToList();
            foreach (var fault in attempts.MinBy(attempt => attempt.Count) ?? [])
                faults.Add(file, 1, fault);
        }
    }

    private static void Report(InjectionCheck? check, string file, ContentFaults faults)
    {
        foreach (var fault in check?.Faults ?? [])
            faults.Add(file, 1, fault);
    }

    private static string FileOf(SceneObject? template, List<(string File, SceneObject Object)> templates) =>
        templates.Find(entry => entry.Object == template).File ?? "";
}
