using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Lets short texts spring from points of the scene. Each kind has a template, whose copies are used again.</summary>
public class CFloatingTextControllerBase : Component
{
    private const int PreparationRounds = 10;

    /// <summary>So many texts above each other leave room for no more.</summary>
    private const int MostRises = 8;

    private readonly Dictionary<int, CFloatingTextPartBase> templateDb = [];
    private readonly Dictionary<int, List<CFloatingTextPartBase>> runningParts = [];
    private readonly Dictionary<int, List<CFloatingTextPartBase>> freeParts = [];

    [Authored] private CFloatingTextPartBase[] partTemplates = [];

    /// <summary>Sees the points of the scene.</summary>
    [Authored] private Camera cam = null!;

    public Camera Camera => cam;
    public Canvas Canvas { get; private set; } = null!;

    /// <summary>While it stands still, so do the texts.</summary>
    public virtual float CurrentTime => Time.SceneNow;

    public virtual void Init()
    {
        Canvas = Object.GetInParents<Canvas>()!;
        foreach (var template in partTemplates)
        {
            templateDb.Add(template.Id, template);
            runningParts.Add(template.Id, []);
            freeParts.Add(template.Id, []);
            template.Init(this);
            template.SetActive(false);
            for (var i = 0; i < PreparationRounds; i++)
                ReturnPart(GetPart(template.Id));
        }
    }

    /// <summary>Gives the text, so that others can add to it.</summary>
    public CFloatingTextPartBase AddText(int pId, string pText, Vector3 pPosition)
    {
        var part = GetPart(pId);
        part.Invoke(pText, pPosition, CurrentTime);
        MakeRoom(part);
        return part;
    }

    public CFloatingTextPartBase GetPart(int pPartId)
    {
        var free = freeParts[pPartId];
        CFloatingTextPartBase part;
        if (free.Count == 0)
        {
            var template = templateDb[pPartId];
            part = Objects.Copy(template, template.Transform.Parent);
            part.Init(this);
        }
        else
        {
            part = free[0];
            free.RemoveAt(0);
        }
        runningParts[pPartId].Add(part);
        return part;
    }

    public void ReturnPart(CFloatingTextPartBase pPart)
    {
        runningParts[pPart.Id].Remove(pPart);
        freeParts[pPart.Id].Add(pPart);
        pPart.SetActive(false);
    }

    public void DiscardAll()
    {
        foreach (var parts in runningParts.Values)
            for (var i = parts.Count - 1; i >= 0; i--)
                ReturnPart(parts[i]);
    }

    /// <summary>Above one text there may be another, so all are looked at again.</summary>
    private void MakeRoom(CFloatingTextPartBase part)
    {
        for (var rises = 0; rises < MostRises && TryRise(part); rises++)
        {
        }
        part.CustomLateUpdate(CurrentTime);
    }

    private bool TryRise(CFloatingTextPartBase part)
    {
        foreach (var parts in runningParts.Values)
            foreach (var other in parts)
                if (other != part && part.TryRiseAbove(other))
                    return true;
        return false;
    }

    protected override void OnLateUpdate()
    {
        var now = CurrentTime;
        foreach (var parts in runningParts.Values)
        {
            for (var i = parts.Count - 1; i >= 0; i--)
            {
                if (parts[i].IsRunning(now))
                    parts[i].CustomLateUpdate(now);
                else
                    ReturnPart(parts[i]);
            }
        }
    }
}
